import { PlainScreen } from '../../ui/PlainScreen';

export function CreateMultiRealScreen() {
  return <PlainScreen title="screens.multiReal.title" icon="images-outline" />;
}
