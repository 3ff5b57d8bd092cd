import { PlainScreen } from '../ui/loading/PlainScreen';

export function UserCvScreen() {
  return <PlainScreen title="screens.cv.title" icon="document-outline" />;
}
