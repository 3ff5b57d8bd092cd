import { PlainScreen } from '../../ui/PlainScreen';

export function BlockedCreatorsScreen() {
  return <PlainScreen title="settings.blockedCreators.title" icon="ban-outline" />;
}
