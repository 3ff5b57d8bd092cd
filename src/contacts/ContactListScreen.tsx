import { PlainScreen } from '../ui/PlainScreen';

export function ContactListScreen() {
  return <PlainScreen title="screens.contacts.title" icon="people-outline" />;
}
