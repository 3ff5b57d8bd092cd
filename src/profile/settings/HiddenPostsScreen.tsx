import { PlainScreen } from '../../ui/loading/PlainScreen';

export function HiddenPostsScreen() {
  return <PlainScreen title="settings.hiddenPosts.title" icon="eye-off-outline" />;
}
