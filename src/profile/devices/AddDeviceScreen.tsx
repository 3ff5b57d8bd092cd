import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Alert, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type TextKey, useI18n } from '../../i18n';
import { useQrCamera } from '../../platform/qrCamera';
import { Button } from '../../ui/Button';
import type { MainRoutes } from '../../ui/navigation/routes';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { usePageHeading } from '../../ui/page/usePageHeading';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { extractRequestToken, linkDevice } from './DeviceLink';

const CODE_LENGTH = 8;

/** Codes have no 0 and 1, which look like letters on a screen across the room. */
const asCode = (typed: string) =>
  typed
    .replace(/[^a-z2-9]/gi, '')
    .toUpperCase()
    .slice(0, CODE_LENGTH);

const ERROR_TEXT: Record<string, TextKey> = {
  unauthorized: 'screens.addDevice.errAuth',
  invalid_or_expired: 'screens.addDevice.errExpired',
  bad_code: 'screens.addDevice.errBad',
};

/** Signs in a computer, or the companion device, by the code that it shows. */
export function AddDeviceScreen() {
  const styles = useAddDeviceStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const isOrvin = useRoute<RouteProp<MainRoutes, 'AddDevice'>>().params?.deviceHint === 'orvin';
  const [code, setCode] = useState('');
  const [isBusy, setBusy] = useState(false);
  // The camera reads the same code many times a second: each is asked for once.
  const taken = useRef('');

  const approve = async (text: string) => {
    if (isBusy) return;
    setBusy(true);
    const result = await linkDevice(text);
    setBusy(false);
    if (result.success) {
      const okText = isOrvin ? 'screens.addDevice.okTextOrvin' : 'screens.addDevice.okText';
      Alert.alert(t('screens.addDevice.okTitle'), t(okText), [
        { text: 'OK', onPress: () => navigation.isFocused() && navigation.goBack() },
      ]);
    } else {
      Alert.alert(
        t('screens.addDevice.koTitle'),
        t(ERROR_TEXT[result.error] ?? 'screens.addDevice.errNet'),
        // A code that failed for want of a network may be tried again.
        [{ text: 'OK', onPress: () => (taken.current = '') }],
      );
    }
  };

  const { state, ask, picture } = useQrCamera((text) => {
    const token = extractRequestToken(text);
    if (!token || taken.current === token || isBusy) return;
    taken.current = token;
    void approve(text);
  });

  const title = t(isOrvin ? 'screens.addDevice.titleOrvin' : 'screens.addDevice.title');
  return (
    <KeyboardRoom style={styles.screen}>
      <View style={styles.view}>
        {picture}
        {state === 'reading' && <View style={styles.aim} />}
      </View>
      <View style={[styles.bar, { paddingTop: top + 12 }]} role="banner">
        <RoundButton icon="close" label={t('common.close')} onPress={navigation.goBack} />
        <Text {...usePageHeading(title)} style={styles.title} role="heading">
          {title}
        </Text>
      </View>
      <View style={styles.card} role="main">
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
        >
          {state === 'refused' ? (
            <>
              <Text style={styles.hint}>{t('screens.addDevice.permTitle')}</Text>
              <Button
                title={t('screens.addDevice.permBtn')}
                icon="camera-outline"
                kind="quiet"
                onPress={ask}
              />
            </>
          ) : (
            state !== 'missing' && (
              <Text style={styles.hint}>
                {t(isOrvin ? 'screens.addDevice.hintOrvin' : 'screens.addDevice.hint')}
              </Text>
            )
          )}
          <View style={styles.divider}>
            <View style={styles.line} />
            <Text style={styles.or}>{t('screens.addDevice.orCode')}</Text>
            <View style={styles.line} />
          </View>
          <TextInput
            aria-label={t('screens.addDevice.orCode')}
            placeholder="XXXXXXXX"
            placeholderTextColor={theme.colors.textDisabled}
            value={code}
            onChangeText={(typed) => setCode(asCode(typed))}
            autoCapitalize="characters"
            autoCorrect={false}
            autoComplete="off"
            onSubmitEditing={() => code.length === CODE_LENGTH && void approve(code)}
            style={styles.input}
          />
          <Button
            title={t('screens.addDevice.connect')}
            onPress={() => void approve(code)}
            disabled={code.length !== CODE_LENGTH}
            busy={isBusy}
          />
        </ScrollView>
      </View>
    </KeyboardRoom>
  );
}

const createAddDeviceStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: '#000' },
    // Reaches under the card's round corners.
    view: {
      flex: 1,
      marginBottom: -24,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
    },
    aim: {
      width: 230,
      height: 230,
      borderRadius: borderRadius.xxl,
      borderWidth: 3,
      borderColor: 'rgba(255, 255, 255, 0.9)',
    },
    bar: {
      position: 'absolute',
      top: 0,
      right: 0,
      left: 0,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
    },
    title: {
      flex: 1,
      color: '#fff',
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
      textShadowColor: 'rgba(0, 0, 0, 0.8)',
      textShadowOffset: { width: 0, height: 1 },
      textShadowRadius: 6,
    },
    card: {
      width: '100%',
      maxWidth: 560,
      maxHeight: '60%',
      alignSelf: 'center',
      borderTopLeftRadius: borderRadius.xxl,
      borderTopRightRadius: borderRadius.xxl,
      backgroundColor: colors.panelSurface,
    },
    content: { gap: spacing.lg, padding: spacing.xl },
    hint: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      textAlign: 'center',
    },
    divider: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    line: { flex: 1, height: 1, backgroundColor: colors.borderLight },
    or: {
      flexShrink: 1,
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.bold,
      letterSpacing: 0.8,
      textAlign: 'center',
      textTransform: 'uppercase',
    },
    input: {
      minHeight: 56,
      paddingVertical: spacing.sm,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
      color: colors.text,
      fontSize: fontSize.xxl,
      fontWeight: fontWeight.bold,
      letterSpacing: 6,
      textAlign: 'center',
      fontVariant: ['tabular-nums'],
    },
  });

const useAddDeviceStyles = makeStyles(createAddDeviceStyles);
