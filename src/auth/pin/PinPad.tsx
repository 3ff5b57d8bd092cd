import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffectEvent, useState } from 'react';
import {
  Animated,
  ImageBackground,
  Pressable,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useI18n } from '../../i18n';
import { isBrowser } from '../../platform/device';
import { onTypedKey } from '../../platform/typedKeys';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { PIN_LENGTH, type PinKey, shuffledKeys } from './pinRules';

type Props = {
  /** How many digits are entered. */
  count: number;
  onKey: (key: PinKey) => void;
  isWrong: boolean;
  disabled: boolean;
  /** Shows the keys as out of order. */
  isDimmed: boolean;
  shaken: object;
  /** What stands between the dots and the keys. */
  children?: ReactNode;
};

/** Keys that type on the pad in a browser. */
const TYPED: Record<string, PinKey> = { Backspace: 'delete', Delete: 'clear' };

/** Room that the rest of the screen takes above and below the four rows of keys. */
const OTHER_HEIGHT = 330;

/**
 * Six dots and twelve keys. The digits lie elsewhere each time the pad opens, so that nobody reads
 * the PIN from where the fingers go.
 */
export function PinPad({ count, onKey, isWrong, disabled, isDimmed, shaken, children }: Props) {
  const styles = usePinPadStyles();
  const { t } = useI18n();
  const { height } = useWindowDimensions();
  const [keys] = useState(() => shuffledKeys());
  const size = Math.max(58, Math.min(76, (height - OTHER_HEIGHT) / 4 - 10));

  const type = useEffectEvent((typed: string) => {
    const key = TYPED[typed] ?? (/^\d$/.test(typed) ? (typed as PinKey) : undefined);
    if (key && !disabled) onKey(key);
  });
  // The pad stays mounted below the screens that open above it.
  useFocusEffect(useCallback(() => onTypedKey((typed) => type(typed)), []));

  return (
    <>
      <Animated.View
        style={[styles.dots, shaken]}
        role="status"
        aria-label={t('auth.labels.digitsEntered', { count })}
      >
        {Array.from({ length: PIN_LENGTH }, (_, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            key={index}
            style={[styles.dot, index < count && styles.filled, isWrong && styles.wrong]}
          />
        ))}
      </Animated.View>
      <View style={styles.between}>{children}</View>
      <View style={[styles.keys, { width: 3 * size + 2 * 22 }, isDimmed && styles.dimmed]}>
        {keys.map((key) => (
          <PinPadKey key={key} name={key} size={size} disabled={disabled} onKey={onKey} />
        ))}
      </View>
    </>
  );
}

type KeyProps = { name: PinKey; size: number; disabled: boolean; onKey: (key: PinKey) => void };

function PinPadKey({ name, size, disabled, onKey }: KeyProps) {
  const styles = usePinPadStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const [scale] = useState(() => new Animated.Value(1));

  const press = () => {
    Animated.sequence(
      [0.9, 1].map((toValue) =>
        Animated.timing(scale, { toValue, duration: 50, useNativeDriver: !isBrowser }),
      ),
    ).start();
    onKey(name);
  };

  const labels: Record<string, string> = {
    delete: t('auth.labels.deleteDigit'),
    clear: t('auth.labels.deleteAll'),
  };
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Pressable
        onPress={press}
        disabled={disabled}
        role="button"
        aria-label={labels[name] ?? name}
        aria-disabled={disabled}
      >
        <ImageBackground
          source={theme.assets.icons.keypadButton}
          style={[styles.key, { width: size, height: size }]}
        >
          {name === 'delete' && (
            <Icon name="backspace-outline" size={26} color={theme.assets.colors.keypadIcon} />
          )}
          {name === 'clear' && <Icon name="close" size={28} color="#ef4444" />}
          {name in labels || <Text style={styles.digit}>{name}</Text>}
        </ImageBackground>
      </Pressable>
    </Animated.View>
  );
}

const createPinPadStyles = ({ assets, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    dots: { flexDirection: 'row', justifyContent: 'center', gap: spacing.lg },
    dot: {
      width: 16,
      height: 16,
      borderRadius: 8,
      borderWidth: 2,
      borderColor: assets.colors.authBorder,
    },
    filled: { backgroundColor: assets.colors.authBorder },
    wrong: { borderColor: '#ef4444' },
    // Holds a message's place, so that the keys don't move under the finger when one comes.
    between: {
      width: '100%',
      maxWidth: 400,
      minHeight: 62,
      gap: spacing.xs,
      alignItems: 'center',
      justifyContent: 'center',
    },
    keys: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 22, rowGap: 10 },
    dimmed: { opacity: 0.4 },
    key: { alignItems: 'center', justifyContent: 'center' },
    digit: { color: colors.text, fontSize: fontSize.xxl, fontWeight: fontWeight.semibold },
  });

const usePinPadStyles = makeStyles(createPinPadStyles);
