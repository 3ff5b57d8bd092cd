import { PlainScreen } from '../ui/PlainScreen';

export function UserCvScreen() {
  return <PlainScreen title="screens.cv.title" icon="document-outline" />;
}
