import { PlainScreen } from '../../ui/PlainScreen';

export function TalkScreen() {
  return <PlainScreen title="screens.talk.title" icon="chatbubbles-outline" />;
}
