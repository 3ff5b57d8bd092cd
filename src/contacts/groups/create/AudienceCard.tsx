import { useI18n } from '../../../i18n';
import { SUPPORTED_LANGUAGES } from '../../../i18n/languages';
import type { CircleType } from '../../../server/contracts/contacts';
import type { IconName } from '../../../ui/icons/Icon';
import { Card } from '../../../ui/rows/Card';
import { circleNameLabel } from '../../circles';
import { Choices } from '../Choices';
import { CardTitle } from './CardTitle';
import { GROUP_COLLECTIONS, type GroupForm } from './groupForm';

type Props = {
  form: GroupForm;
  change: (fields: Partial<GroupForm>) => void;
  circles: readonly CircleType[];
};

const ICONS: readonly [names: RegExp, icon: IconName][] = [
  [/famille|family/, 'home'],
  [/ami|friend/, 'people'],
  [/travail|work/, 'briefcase'],
];

const getTypeIcon = (name: string): IconName =>
  ICONS.find(([names]) => names.test(name.toLowerCase()))?.[1] ?? 'ellipse';

const LANGUAGES = [
  { value: 'multi', label: 'Multi' },
  ...Object.entries(SUPPORTED_LANGUAGES).map(([value, { nativeName }]) => ({
    value,
    label: nativeName,
  })),
];

/** Where the group is filed, who finds it and which language it speaks. */
export function AudienceCard({ form, change, circles }: Props) {
  const { t } = useI18n();
  const isPrivate = form.visibility === 'private';
  return (
    <Card>
      <CardTitle
        title={t(`screens.createGroup.${isPrivate ? 'privateSection' : 'publicSection'}`)}
      />
      {isPrivate ? (
        <Choices
          title={t('screens.createGroup.type')}
          choices={circles.map(({ id_type_cercle, type_cercle }) => ({
            value: id_type_cercle,
            label: circleNameLabel(t, type_cercle),
            icon: getTypeIcon(type_cercle),
          }))}
          chosen={form.circle}
          onChoose={(circle) => change({ circle })}
        />
      ) : (
        <>
          <Choices
            title={t('screens.createGroup.publicVisibility')}
            choices={[
              { value: 'all', label: t('screens.createGroup.visibilityAll') },
              { value: 'followers', label: t('screens.createGroup.visibilityFollowers') },
            ]}
            chosen={form.publicVisibility}
            onChoose={(publicVisibility) => change({ publicVisibility })}
          />
          <Choices
            title={t('screens.createGroup.publicCollection')}
            choices={GROUP_COLLECTIONS}
            chosen={form.collection}
            onChoose={(collection) => change({ collection })}
          />
        </>
      )}
      <Choices
        title={t('screens.createGroup.groupLanguage')}
        choices={LANGUAGES}
        chosen={form.groupLanguage}
        onChoose={(groupLanguage) => change({ groupLanguage })}
      />
    </Card>
  );
}
