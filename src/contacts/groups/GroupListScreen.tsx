import { PlainScreen } from '../../ui/loading/PlainScreen';

export function GroupListScreen() {
  return <PlainScreen title="screens.talk.menu.groups" icon="people-circle-outline" />;
}
