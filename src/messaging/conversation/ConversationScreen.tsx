import { PlainScreen } from '../../ui/PlainScreen';

export function ConversationScreen() {
  return <PlainScreen title="screens.talk.title" icon="chatbubbles-outline" />;
}
