import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CircleButtons } from '../../contacts/CircleButtons';
import { useI18n } from '../../i18n';
import { getPhotoUrl } from '../../platform/mediaAddress';
import type { CircleId } from '../../server/contracts/contacts';
import { Button } from '../../ui/Button';
import { DialogCard } from '../../ui/layers/DialogCard';
import { openRoute } from '../../ui/navigation/navigate';
import type { ShownProfile, useInvitation } from './useUserProfile';

type Props = {
  profile: ShownProfile;
  isFollowBusy: boolean;
  onFollow: () => void;
  invitation: ReturnType<typeof useInvitation>;
};

/** Follow, and write; or become a contact first. */
export function ProfileActions({ profile, isFollowBusy, onFollow, invitation }: Props) {
  const { t } = useI18n();
  const { id, pseudo, is_following, is_contact } = profile;
  const { isRequestPending, isRequestBusy, invite } = invitation;
  const [isCircleChooserOpen, setChooserOpen] = useState(false);
  // Two buttons share the row of a narrow phone.
  const isSmall = useWindowDimensions().width < 400;
  const closeChooser = () => setChooserOpen(false);

  const handleMessage = () => {
    const contactPhoto = getPhotoUrl(profile.profile_photo_url, profile.profilePhoto);
    openRoute('Talk', {
      screen: 'Conversation',
      params: { contactId: id, contactName: pseudo, ...(contactPhoto && { contactPhoto }) },
    });
  };
  const handleSelectCircle = (circle: CircleId) => {
    closeChooser();
    void invite(circle);
  };

  return (
    <View style={styles.row}>
      <View style={styles.button}>
        <Button
          isSmall={isSmall}
          kind={is_following ? 'quiet' : 'primary'}
          icon={is_following ? 'person-remove' : 'person-add'}
          title={t(`screens.userProfile.${is_following ? 'unfollow' : 'follow'}`)}
          onPress={onFollow}
          busy={isFollowBusy}
        />
      </View>
      <View style={styles.button}>
        {is_contact ? (
          <Button
            isSmall={isSmall}
            kind="quiet"
            icon="chatbubble-ellipses-outline"
            title={t('screens.userProfile.message')}
            onPress={handleMessage}
          />
        ) : (
          <Button
            isSmall={isSmall}
            kind="quiet"
            icon="person-add-outline"
            title={t(
              isRequestPending ? 'screens.contacts.requestPending' : 'screens.contacts.addContact',
            )}
            onPress={() => setChooserOpen(true)}
            busy={isRequestBusy}
            disabled={isRequestPending}
          />
        )}
      </View>
      <DialogCard
        visible={isCircleChooserOpen}
        onClose={closeChooser}
        title={t('screens.contacts.selectCircle')}
      >
        <CircleButtons onChoose={handleSelectCircle} />
        <View style={styles.cancel}>
          <Button kind="quiet" title={t('common.cancel')} onPress={closeChooser} />
        </View>
      </DialogCard>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { flexGrow: 1, flexShrink: 1 },
  cancel: { marginTop: 16 },
});
