import { PlainScreen } from '../../ui/loading/PlainScreen';

export function CreateMultiRealScreen() {
  return <PlainScreen title="screens.multiReal.title" icon="images-outline" />;
}
