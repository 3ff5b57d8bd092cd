import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import type { IconName } from '../icons/Icon';
import { ListRow } from '../rows/ListRow';
import { Sheet } from './Sheet';

export type SheetAction = {
  title: string;
  subtitle?: string;
  icon?: IconName;
  isDestructive?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

type Props = {
  visible: boolean;
  onClose: () => void;
  title: string;
  actions: readonly SheetAction[];
  /** Stands over the actions: the person or thing that they are about. */
  children?: ReactNode;
};

/**
 * What can be done with one thing. It closes before the chosen action starts. A caller that forgets
 * the thing on closing hands it in through `useLastValue`, or the sheet would empty while it goes.
 */
export function ActionSheet({ visible, onClose, title, actions, children }: Props) {
  const choose = (action: SheetAction) => {
    onClose();
    // After the sheet has gone, so that the action can open the next layer.
    setTimeout(action.onPress, 0);
  };
  return (
    <Sheet visible={visible} onClose={onClose} title={title}>
      <ScrollView style={{ flexGrow: 0 }}>
        {children}
        {actions.map((action) => (
          <ListRow key={action.title} {...action} onPress={() => choose(action)} />
        ))}
      </ScrollView>
    </Sheet>
  );
}
