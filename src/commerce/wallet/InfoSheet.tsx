import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { UserSubscription } from '../../platform/userRecord';
import { formatter, readTime } from '../../ui/format/dates';
import { Icon } from '../../ui/icons/Icon';
import { Sheet } from '../../ui/layers/Sheet';
import { ListRow } from '../../ui/rows/ListRow';
import { makeStyles, type Theme } from '../../ui/theme';
import { useLastValue } from '../../ui/useLastValue';
import { goldText } from '../gold';
import { hasEnded, statusText } from './access';

export type Info = 'important' | 'subscription';

type Props = {
  /** What to tell about; nothing closes the sheet. */
  info: Info | null;
  onClose: () => void;
  plan: UserSubscription | undefined;
};

const formatEnd = formatter({ year: 'numeric', month: 'long', day: 'numeric' });

/** The plan that opens the wallet, or the coin's small print. */
export function InfoSheet({ info, onClose, plan }: Props) {
  const { t } = useI18n();
  const shown = useLastValue(info);
  const isPlan = shown === 'subscription';
  return (
    <Sheet
      visible={!!info}
      onClose={onClose}
      title={t(isPlan ? 'wallet.info.subscriptionTitle' : 'wallet.info.importantTitle')}
    >
      <ScrollView>{isPlan ? <Plan plan={plan} /> : <Important />}</ScrollView>
    </Sheet>
  );
}

function Plan({ plan }: { plan: UserSubscription | undefined }) {
  const styles = useInfoSheetStyles();
  const { t } = useI18n();
  const isOver = hasEnded(plan, Date.now());
  const end = readTime(plan?.end_date);
  return (
    <View style={styles.content}>
      <View>
        <ListRow
          title={t('wallet.info.currentSubscription')}
          fact={plan?.name || t('wallet.info.notDefined')}
        />
        <ListRow
          title={t('wallet.info.status')}
          end={<Text style={isOver ? styles.bad : styles.good}>{t(statusText(plan))}</Text>}
        />
        <ListRow
          title={t('wallet.info.expiration')}
          fact={end === null ? t('wallet.common.unknownDate') : formatEnd(end)}
        />
      </View>
      <View style={styles.note}>
        <Icon
          name={isOver ? 'warning-outline' : 'information-circle-outline'}
          size={22}
          style={isOver ? styles.bad : styles.gold}
        />
        <Text style={[styles.text, styles.noteText]}>
          {t(isOver ? 'wallet.info.subscriptionExpired' : 'wallet.info.subscriptionActiveWarning')}
        </Text>
      </View>
    </View>
  );
}

const PARAGRAPHS = [1, 2, 3, 4] as const;

function Important() {
  const styles = useInfoSheetStyles();
  const { t } = useI18n();
  return (
    <View style={styles.content}>
      {PARAGRAPHS.map((number) => (
        <Text key={number} style={styles.text}>
          {t(`wallet.info.importantParagraph${number}`)}
        </Text>
      ))}
      <Text style={[styles.text, styles.gold]}>{t('wallet.info.importantFooter')}</Text>
    </View>
  );
}

const createInfoSheetStyles = (theme: Theme) => {
  const { isDark, colors, spacing, fontSize, fontWeight } = theme;
  const strong = { fontSize: fontSize.md, fontWeight: fontWeight.semibold };
  return StyleSheet.create({
    content: { gap: spacing.lg, paddingBottom: spacing.lg },
    good: { ...strong, color: isDark ? colors.success : colors.successDark },
    bad: { ...strong, color: isDark ? colors.errorLight : colors.errorDark },
    gold: { color: goldText(theme) },
    note: {
      flexDirection: 'row',
      gap: spacing.md,
      padding: spacing.md,
      borderRadius: 12,
      backgroundColor: colors.surface2,
    },
    noteText: { flex: 1 },
    text: { color: colors.textMuted, fontSize: fontSize.base, lineHeight: 23 },
  });
};

const useInfoSheetStyles = makeStyles(createInfoSheetStyles);
