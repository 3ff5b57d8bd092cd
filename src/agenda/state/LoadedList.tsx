import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { useSlowly } from '../../ui/loading/useSlowly';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import type { Loaded } from './useLoader';

type Props<Item> = {
  list: Loaded<readonly Item[]>;
  empty: string;
  children: (items: readonly Item[]) => ReactNode;
};

/** What was loaded, or in one line that it is on its way, that there is none, or that it failed. */
export function LoadedList<Item>({ list, empty, children }: Props<Item>) {
  const styles = useLoadedListStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const isSlow = useSlowly(list.isLoading);
  if (list.isLoading)
    return (
      <View style={styles.line} aria-busy>
        {isSlow && <ActivityIndicator color={theme.colors.primary} />}
      </View>
    );
  if (list.hasFailed)
    return (
      <View style={[styles.line, styles.failed]} role="alert">
        <Text style={[styles.text, styles.fill]}>{t('common.labels.loadFailed')}</Text>
        <Button title={t('common.labels.tryAgain')} onPress={list.reload} kind="quiet" isSmall />
      </View>
    );
  if (!list.value.length)
    return (
      <View style={styles.line}>
        <Text style={styles.text}>{empty}</Text>
      </View>
    );
  return children(list.value);
}

const createLoadedListStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    line: { minHeight: 56, justifyContent: 'center' },
    failed: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    fill: { flex: 1 },
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
  });

const useLoadedListStyles = makeStyles(createLoadedListStyles);
