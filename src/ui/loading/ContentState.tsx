import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../Button';
import { Icon, type IconName } from '../icons/Icon';
import { makeStyles, type Theme, useTheme } from '../theme';
import { useSlowly } from './useSlowly';

type Props =
  | { state: 'loading'; title?: string }
  | {
      state: 'empty' | 'failed';
      icon?: IconName;
      title: string;
      text?: string;
      action?: { title: string; icon?: IconName; onPress: () => void };
    };

/** What stands in the place of content that is on its way, isn't there, or couldn't be loaded. */
export function ContentState(props: Props) {
  const styles = useContentStateStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const isSlow = useSlowly(props.state === 'loading');
  if (props.state === 'loading')
    return (
      <View style={styles.frame} role="status" aria-busy>
        {isSlow && (
          <ActivityIndicator
            size="large"
            color={theme.colors.primary}
            aria-label={props.title ?? t('common.buttons.loading')}
          />
        )}
        {isSlow && props.title !== undefined && <Text style={styles.text}>{props.title}</Text>}
      </View>
    );
  const { state, icon = state === 'failed' ? 'cloud-offline-outline' : 'sparkles-outline' } = props;
  return (
    <View style={styles.frame} role={state === 'failed' ? 'alert' : undefined}>
      <View style={styles.disc}>
        <Icon name={icon} size={34} color={theme.colors.primary} />
      </View>
      <Text style={styles.title}>{props.title}</Text>
      {!!props.text && <Text style={styles.text}>{props.text}</Text>}
      {props.action && (
        <View style={styles.action}>
          <Button {...props.action} />
        </View>
      )}
    </View>
  );
}

const createContentStateStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    frame: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.md,
      padding: spacing.xxl,
    },
    disc: {
      width: 76,
      height: 76,
      borderRadius: 38,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.12),
    },
    title: {
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    text: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 21,
      textAlign: 'center',
      maxWidth: 320,
    },
    action: { minWidth: 180, marginTop: spacing.sm },
  });

const useContentStateStyles = makeStyles(createContentStateStyles);
