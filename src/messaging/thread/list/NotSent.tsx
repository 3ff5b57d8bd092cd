import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/icons/Icon';
import { RoundButton } from '../../../ui/RoundButton';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import type { Waiting } from '../writing/writing';
import { useRowActions } from './rowActions';

/** Stands under a message that got no answer, with the ways out. */
export function NotSent({ waiting }: { waiting: Waiting }) {
  const styles = useNotSentStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { sendAgain, discard } = useRowActions();
  return (
    <View style={styles.row}>
      <View style={styles.note}>
        <Icon name="alert-circle" size={16} color={theme.colors.error} />
        <Text style={styles.text}>{t('screens.conversation.notSent')}</Text>
      </View>
      <Button
        isSmall
        kind="quiet"
        icon="refresh"
        title={t('screens.conversation.sendAgain')}
        onPress={() => sendAgain(waiting)}
      />
      <RoundButton
        icon="trash-outline"
        label={t('screens.conversation.delete')}
        onPress={() => discard(waiting)}
        size={36}
      />
    </View>
  );
}

const createNotSentStyles = ({ colors, spacing, fontSize, fontWeight, isDark }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: spacing.sm,
      paddingTop: spacing.sm,
    },
    note: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    text: {
      color: isDark ? colors.errorLight : colors.errorDark,
      fontSize: fontSize.sm,
      fontWeight: fontWeight.medium,
    },
  });

const useNotSentStyles = makeStyles(createNotSentStyles);
