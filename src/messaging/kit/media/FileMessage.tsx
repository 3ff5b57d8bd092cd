import { Alert, Pressable, StyleSheet, Text, View } from 'react-native';
import { isBrowser } from '../../../platform/device';
import { openAddress } from '../../../platform/links';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { iconForName } from './fileIcon';

type Props = { fileUrl: string; fileName: string; isMine?: boolean; onLongPress?: () => void };

/** A file in a conversation; a tap hands its address to the device. */
export function FileMessage({ fileUrl, fileName, isMine = false, onLongPress }: Props) {
  const styles = useFileMessageStyles();
  const { theme } = useTheme();
  const color = isMine ? '#ffffff' : theme.colors.primary;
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
      <Text style={[styles.name, isMine && { color }]} numberOfLines={1} ellipsizeMode="middle">
        {isBrowser ? shortened(fileName) : fileName}
      </Text>
      <Icon name="download-outline" size={18} color={color} />
    </Pressable>
  );
}

/** Browsers can only cut off the end of a line, where a file's kind stands. */
const shortened = (name: string) =>
  name.length > 18 ? `${name.slice(0, 9).trimEnd()}…${name.slice(-8).trimStart()}` : name;

const createFileMessageStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: {
      minWidth: 180,
      maxWidth: 260,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingVertical: 8,
      paddingHorizontal: 10,
      borderRadius: 12,
      backgroundColor: colors.bgCard,
    },
    mine: { backgroundColor: colors.primary },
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
    name: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.md,
      fontWeight: fontWeight.semibold,
    },
  });

const useFileMessageStyles = makeStyles(createFileMessageStyles);
