import { Pressable, StyleSheet, Text } from 'react-native';
import { useAuth } from '../auth/AuthProvider';
import { useI18n } from '../i18n';
import { Icon } from '../ui/icons/Icon';

/** Stands beside a failure that only a new sign-in mends. */
export function SignInAgainButton() {
  const { t } = useI18n();
  const { signOut } = useAuth();
  const leave = () => signOut().catch((error: unknown) => console.error('signOut error:', error));
  return (
    <Pressable
      onPress={leave}
      hitSlop={8}
      role="button"
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon name="log-in-outline" size={18} color={INK} />
      <Text style={styles.label}>{t('wallet.common.signInAgain')}</Text>
    </Pressable>
  );
}

const INK = '#111';

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    marginTop: 12,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: '#d4af37',
  },
  pressed: { opacity: 0.85 },
  label: { color: INK, fontSize: 15, fontWeight: '700' },
});
