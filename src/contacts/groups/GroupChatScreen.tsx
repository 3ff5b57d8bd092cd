import { PlainScreen } from '../../ui/PlainScreen';

export function GroupChatScreen() {
  return <PlainScreen title="screens.talk.menu.groups" icon="chatbubbles-outline" />;
}
