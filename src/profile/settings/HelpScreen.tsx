import { PlainScreen } from '../../ui/PlainScreen';

export function HelpScreen() {
  return <PlainScreen title="settings.help.title" icon="help-circle-outline" />;
}
