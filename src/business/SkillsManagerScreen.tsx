import { PlainScreen } from '../ui/loading/PlainScreen';

export function SkillsManagerScreen() {
  return <PlainScreen title="screens.devis.skills.title" icon="construct-outline" />;
}
