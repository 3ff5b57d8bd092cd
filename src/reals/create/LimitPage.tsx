import { useI18n } from '../../i18n';
import type { IconName } from '../../ui/icons/Icon';
import { ContentState } from '../../ui/loading/ContentState';
import { openRoute } from '../../ui/navigation/navigate';
import { Page } from '../../ui/page/Page';
import type { RealCreationLimits } from './useCreation';

type Props = {
  form: 'createReal' | 'multiReal';
  icon: IconName;
  limits: RealCreationLimits;
};

/** Stands in the form's place when the week is full. */
export function LimitPage({ form, icon, limits }: Props) {
  const { t } = useI18n();
  const { current_count: count, weekly_limit: limit } = limits;
  return (
    <Page title={t(`screens.${form}.title`)} end={null} isList>
      <ContentState
        state="empty"
        icon={icon}
        title={t(`screens.${form}.limitReached.title`)}
        text={t(`screens.${form}.limitReached.message`, { count, limit })}
        action={{
          title: t('screens.createReal.limitReached.upgradeBtn'),
          onPress: () => openRoute('Subscription'),
        }}
      />
    </Page>
  );
}
