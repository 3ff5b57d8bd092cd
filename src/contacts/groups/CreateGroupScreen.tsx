import { PlainScreen } from '../../ui/loading/PlainScreen';

export function CreateGroupScreen() {
  return <PlainScreen title="screens.createGroup.title" icon="people-circle-outline" />;
}
