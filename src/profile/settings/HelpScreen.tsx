import { PlainScreen } from '../../ui/loading/PlainScreen';

export function HelpScreen() {
  return <PlainScreen title="settings.help.title" icon="help-circle-outline" />;
}
