import type { ReactNode } from 'react';
import { getPhotoUrl } from '../platform/mediaAddress';
import type { ContactRecord } from '../server/contracts/contacts';
import { Avatar } from '../ui/Avatar';
import { CountBadge } from '../ui/CountBadge';
import { Icon } from '../ui/icons/Icon';
import { CardRow } from '../ui/rows/CardRow';
import { useCircleColors } from './circles';

type Props = {
  contact: ContactRecord;
  onPress: () => void;
  onLongPress?: () => void;
  /** Gives people who aren't there a muted dot. */
  showsOffline?: boolean;
  /** A button of its own at the row's end. */
  action?: ReactNode;
  /** What stands under the name. */
  children: ReactNode;
};

/** A contact in a list: it opens the conversation with them. */
export function PersonCard({ contact, showsOffline, children, ...presses }: Props) {
  const { orvin } = useCircleColors();
  return (
    <CardRow
      {...presses}
      picture={
        <Avatar
          photo={getPhotoUrl(contact.profile_photo_url, contact.profilePhoto)}
          size={50}
          isOnline={contact.is_online}
          showsOffline={showsOffline}
        />
      }
      title={contact.pseudo_utilisateur}
      mark={contact.is_orvin && <Icon name="sparkles" size={15} color={orvin} />}
      end={<CountBadge count={contact.unread_count} isUnread />}
      opens
    >
      {children}
    </CardRow>
  );
}
