import { Alert, Pressable, StyleSheet, View } from 'react-native';
import { openAddress } from '../../../platform/links';
import { FileName } from '../../../ui/FileName';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { readableOn } from '../../../ui/theme/readableOn';
import { iconForName } from './fileIcon';

type Props = { fileUrl: string; fileName: string; isMine?: boolean; onLongPress?: () => void };

/** A file in a conversation; a tap hands its address to the device. */
export function FileMessage({ fileUrl, fileName, isMine = false, onLongPress }: Props) {
  const styles = useFileMessageStyles();
  const { theme } = useTheme();
  const color = isMine ? readableOn(theme.colors.ownBubble) : theme.colors.primary;
  const open = async () => {
    if (!(await openAddress(fileUrl))) Alert.alert('', fileUrl);
  };
  return (
    <Pressable
      onPress={open}
      onLongPress={onLongPress}
      role="link"
      aria-label={fileName}
      style={({ pressed }) => [styles.card, isMine && styles.mine, pressed && styles.pressed]}
    >
      <View style={[styles.square, isMine && styles.squareMine]}>
        <Icon name={iconForName(fileName)} size={22} color={color} />
      </View>
      <View style={styles.middle}>
        <FileName name={fileName} style={[styles.name, isMine && { color }]} />
      </View>
      <Icon name="download-outline" size={18} color={color} />
    </Pressable>
  );
}

const createFileMessageStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: {
      width: 260,
      maxWidth: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingVertical: 8,
      paddingHorizontal: 10,
      borderRadius: 12,
      backgroundColor: colors.bgCard,
    },
    mine: { backgroundColor: colors.ownBubble },
    pressed: { opacity: 0.7 },
    square: {
      width: 38,
      height: 38,
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.bgDark,
    },
    squareMine: { backgroundColor: 'rgba(255, 255, 255, 0.18)' },
    middle: { flex: 1, minWidth: 0 },
    name: {
      color: colors.text,
      fontSize: fontSize.md,
      fontWeight: fontWeight.semibold,
    },
  });

const useFileMessageStyles = makeStyles(createFileMessageStyles);
