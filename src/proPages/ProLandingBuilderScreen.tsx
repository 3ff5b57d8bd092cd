import { PlainScreen } from '../ui/loading/PlainScreen';

export function ProLandingBuilderScreen() {
  return <PlainScreen title="screens.proBuilder.title" icon="create-outline" isElsewhere />;
}
