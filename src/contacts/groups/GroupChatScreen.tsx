import { PlainScreen } from '../../ui/loading/PlainScreen';

export function GroupChatScreen() {
  return <PlainScreen title="screens.talk.menu.groups" icon="chatbubbles-outline" />;
}
