import { PlainScreen } from '../ui/PlainScreen';

export function AllContactsScreen() {
  return <PlainScreen title="screens.contacts.title" icon="people-outline" />;
}
