import { Pressable, StyleSheet } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon } from '../../../ui/icons/Icon';
import { useTheme } from '../../../ui/theme';

type Props = { isMine: boolean; onOpen: () => void };

/** The key's and the mouse's way to what a long press opens. It shows while either is there. */
export function RowMenu({ isMine, onOpen }: Props) {
  const { theme } = useTheme();
  const { t } = useI18n();
  return (
    <Pressable
      onPress={onOpen}
      role="button"
      aria-label={t('common.labels.moreActions')}
      aria-haspopup="dialog"
      style={(state) => {
        const { hovered, focused } = state as { hovered?: boolean; focused?: boolean };
        return [
          styles.button,
          isMine ? styles.left : styles.right,
          { opacity: hovered || focused ? 1 : 0 },
        ];
      }}
    >
      <Icon name="ellipsis-vertical" size={18} color={theme.colors.textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 8,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { right: '100%' },
  right: { left: '100%' },
});
