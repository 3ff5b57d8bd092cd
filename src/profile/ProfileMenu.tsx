import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useAskToSignOut } from '../auth/useAskToSignOut';
import { useI18n } from '../i18n';
import { Icon } from '../ui/icons/Icon';
import type { ProfileRoutes } from '../ui/navigation/routes';
import { makeStyles, type Theme, useTheme } from '../ui/theme';

const PAGES = [
  { route: 'Settings', icon: 'settings-outline', label: 'screens.profile.menu.settings' },
  { route: 'Privacy', icon: 'shield-outline', label: 'screens.profile.menu.privacy' },
  { route: 'Help', icon: 'help-circle-outline', label: 'screens.profile.menu.help' },
] as const;

/** Where the person's own pages are, and the way out. */
export function ProfileMenu() {
  const styles = useProfileMenuStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const askToSignOut = useAskToSignOut();
  const navigation = useNavigation<NativeStackNavigationProp<ProfileRoutes, 'ProfileMain'>>();
  const { primary, text, textSecondary, error } = theme.colors;

  return (
    <View style={styles.card}>
      {PAGES.map(({ route, icon, label }) => (
        <Pressable
          key={route}
          onPress={() => navigation.navigate(route)}
          role="button"
          aria-label={t(label)}
          style={({ pressed }) => [styles.row, styles.ruled, pressed && styles.pressed]}
        >
          <Icon name={icon} size={22} color={primary} />
          <Text style={[styles.label, { color: text }]}>{t(label)}</Text>
          <Icon name="chevron-forward" size={18} color={textSecondary} />
        </Pressable>
      ))}
      <Pressable
        onPress={askToSignOut}
        role="button"
        aria-label={t('screens.profile.menu.logout')}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Icon name="log-out-outline" size={22} color={error} />
        <Text style={[styles.label, { color: error }]}>{t('screens.profile.menu.logout')}</Text>
      </Pressable>
    </View>
  );
}

const createProfileMenuStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: {
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.panelSurface,
      overflow: 'hidden',
    },
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
    },
    ruled: { borderBottomWidth: 1, borderBottomColor: colors.hairline },
    label: { flex: 1, fontSize: fontSize.base, fontWeight: fontWeight.medium },
    pressed: { backgroundColor: colors.surface2 },
  });

const useProfileMenuStyles = makeStyles(createProfileMenuStyles);
