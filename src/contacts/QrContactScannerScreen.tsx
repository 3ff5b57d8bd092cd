import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Alert, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../i18n';
import { useQrCamera } from '../platform/qrCamera';
import type { CircleId } from '../server/contracts/contacts';
import { ContentState } from '../ui/loading/ContentState';
import { usePageHeading } from '../ui/page/usePageHeading';
import { RoundButton } from '../ui/RoundButton';
import { makeStyles, type Theme, useTheme } from '../ui/theme';
import { CircleButtons } from './CircleButtons';
import { ContactsApi } from './ContactsApi';
import { extractToken } from './contactQr';
import { ScanFrame } from './ScanFrame';

/** Reads the code that someone's profile shows, and makes the two contacts at once. */
export function QrContactScannerScreen() {
  const styles = useQrContactScannerStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const heading = usePageHeading(t('common.labels.scanQr'));
  const [token, setToken] = useState<string | null>(null);
  const [isSaving, setSaving] = useState(false);
  const { state, ask, picture } = useQrCamera((text) =>
    setToken((held) => held ?? extractToken(text)),
  );

  const add = async (circle: CircleId) => {
    if (!token || isSaving) return;
    setSaving(true);
    try {
      await ContactsApi.redeemContactQr(token, circle);
      Alert.alert(t('screens.contacts.qrSuccessTitle'), t('screens.contacts.qrSuccessText'));
      // It may have been closed meanwhile; going back would then leave the screen below.
      if (navigation.isFocused()) navigation.goBack();
    } catch {
      Alert.alert(t('screens.contacts.qrErrorTitle'), t('screens.contacts.qrErrorText'));
      setToken(null);
    }
    setSaving(false);
  };

  return (
    <View style={styles.screen} role="main">
      <Text {...heading} style={styles.unseen} role="heading">
        {t('common.labels.scanQr')}
      </Text>
      {picture}
      {state === 'asking' && <ContentState state="loading" />}
      {state === 'refused' && (
        <ContentState
          state="empty"
          icon="camera-outline"
          title={t('screens.contacts.qrPermission')}
          action={{ title: t('screens.contacts.qrPermissionBtn'), onPress: ask }}
        />
      )}
      {state === 'missing' && (
        <ContentState
          state="empty"
          icon="camera-outline"
          title={t('screens.contacts.qrNoCamera')}
        />
      )}
      {state === 'reading' && <ScanFrame hint={t('screens.contacts.qrHint')} />}
      {token && (
        <View style={[styles.sheet, { paddingBottom: bottom + 24 }]} role="dialog">
          <Text style={styles.title} role="heading">
            {t('screens.contacts.qrSelectCircle')}
          </Text>
          <CircleButtons color={theme.colors.primary} onChoose={add} isBusy={isSaving} />
          {isSaving && <Text style={styles.saving}>{t('screens.contacts.qrSaving')}</Text>}
        </View>
      )}
      <View style={[styles.close, { top: top + 12 }]}>
        <RoundButton icon="close" label={t('common.close')} onPress={navigation.goBack} />
      </View>
    </View>
  );
}

const createQrContactScannerStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.bgDark, overflow: 'hidden' },
    // The camera's picture tells those who see where they are.
    unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
    close: { position: 'absolute', right: spacing.lg },
    sheet: {
      position: 'absolute',
      bottom: 0,
      width: '100%',
      maxWidth: 560,
      alignSelf: 'center',
      gap: spacing.lg,
      padding: spacing.xl,
      borderTopLeftRadius: borderRadius.xxl,
      borderTopRightRadius: borderRadius.xxl,
      backgroundColor: colors.panelSurface,
    },
    title: {
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    saving: { color: colors.textMuted, fontSize: fontSize.md, textAlign: 'center' },
  });

const useQrContactScannerStyles = makeStyles(createQrContactScannerStyles);
