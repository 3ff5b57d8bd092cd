import { PlainScreen } from '../../ui/PlainScreen';

export function CreateGroupScreen() {
  return <PlainScreen title="screens.createGroup.title" icon="people-circle-outline" />;
}
