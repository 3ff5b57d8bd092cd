import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Alert, Image, StyleSheet, Text, View } from 'react-native';
import type Svg from 'react-native-svg';
import { useI18n } from '../i18n';
import { toDataAddress } from '../platform/dataAddress';
import { choosePhoto } from '../platform/picker';
import { makeSmaller } from '../platform/picture';
import { Button } from '../ui/Button';
import { ColorPickerModal } from '../ui/ColorPickerModal';
import { Icon } from '../ui/icons/Icon';
import { ContentState } from '../ui/loading/ContentState';
import { useAction } from '../ui/loading/useAction';
import { Page } from '../ui/page/Page';
import { Card } from '../ui/rows/Card';
import { Segments } from '../ui/Segments';
import { makeStyles, type Theme, useTheme } from '../ui/theme';
import { useLastValue } from '../ui/useLastValue';
import { ProfileApi } from './ProfileApi';
import { LOGO_SIZES, type LogoSize, QR_BG_PRESETS, QR_COLOR_PRESETS } from './qrStudio/layout';
import { type Design, StudioCode } from './qrStudio/StudioCode';
import { Swatches } from './qrStudio/Swatches';

const SAVED_SIDE = 1024;
const LOGO_SIDE = 512;

const START: Design = { color: '#000000', background: '#ffffff', logo: null, logoSize: 'm' };

/** Designs the code of the referral link; only the picture is kept. */
export function AffiliationQrScreen() {
  const styles = useAffiliationQrStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const navigation = useNavigation();
  const svg = useRef<Svg>(null);
  const link = useAffiliationLink();
  const [design, setDesign] = useState(START);
  const [picked, setPicked] = useState<'color' | 'background' | null>(null);
  const target = useLastValue(picked) ?? 'color';
  const change = (part: Partial<Design>) => setDesign((before) => ({ ...before, ...part }));

  const chooseLogo = async () => {
    try {
      const photo = await choosePhoto();
      if (photo) change({ logo: await toDataAddress((await makeSmaller(photo, LOGO_SIDE)).uri) });
    } catch (failure) {
      console.warn('Failed to pick a logo:', failure);
    }
  };

  const { run: save, isBusy } = useAction(async () => {
    const code = svg.current;
    if (!code) return;
    try {
      const data = await new Promise<string>((resolve) =>
        code.toDataURL(resolve, { width: SAVED_SIDE, height: SAVED_SIDE }),
      );
      // The phone breaks the text into lines.
      const imgData = `data:image/png;base64,${data.replace(/\s/g, '')}`;
      if (!(await ProfileApi.saveQrCode(imgData))?.qr_code_url) throw new Error('No picture');
    } catch {
      const text = t('screens.profile.qrStudio.saveError');
      return Alert.alert(t('screens.profile.qrStudio.errorTitle'), text);
    }
    Alert.alert(t('screens.profile.qrStudio.savedTitle'), t('screens.profile.qrStudio.savedText'), [
      { text: 'OK', onPress: () => navigation.isFocused() && navigation.goBack() },
    ]);
  });

  const title = t('screens.profile.qrStudio.title');
  if (!link)
    return (
      <Page title={title} end={null} isList>
        {link === undefined ? (
          <ContentState state="loading" />
        ) : (
          <ContentState
            state="empty"
            icon="alert-circle-outline"
            title={t('screens.profile.qrStudio.noAffiliation')}
          />
        )}
      </Page>
    );
  return (
    <Page
      title={title}
      end={null}
      foot={
        <Button
          title={t('screens.profile.qrStudio.save')}
          busyTitle={t('screens.profile.qrStudio.saving')}
          icon="checkmark"
          onPress={save}
          busy={isBusy}
        />
      }
    >
      <Text style={styles.text}>{t('screens.profile.qrStudio.subtitle')}</Text>
      <Card style={styles.preview}>
        <View style={[styles.frame, { backgroundColor: design.background }]}>
          <StudioCode text={link} label={title} design={design} svg={svg} />
        </View>
        <Text style={styles.hint}>{t('screens.profile.qrStudio.previewHint')}</Text>
      </Card>
      <Card>
        <Text style={styles.title} role="heading" aria-level={2}>
          {t('screens.profile.qrStudio.qrColor')}
        </Text>
        <Swatches
          label={t('screens.profile.qrStudio.qrColor')}
          presets={QR_COLOR_PRESETS}
          color={design.color}
          onChoose={(color) => change({ color })}
          onCustom={() => setPicked('color')}
        />
      </Card>
      <Card>
        <Text style={styles.title} role="heading" aria-level={2}>
          {t('screens.profile.qrStudio.bgColor')}
        </Text>
        <Swatches
          label={t('screens.profile.qrStudio.bgColor')}
          presets={QR_BG_PRESETS}
          color={design.background}
          onChoose={(background) => change({ background })}
          onCustom={() => setPicked('background')}
        />
      </Card>
      <Card>
        <Text style={styles.title} role="heading" aria-level={2}>
          {t('screens.profile.qrStudio.logoTitle')}
        </Text>
        <View style={styles.logoRow}>
          <View style={styles.logo}>
            {design.logo ? (
              <Image source={{ uri: design.logo }} style={styles.logoPicture} />
            ) : (
              <Icon name="image-outline" size={24} color={theme.colors.textSecondary} />
            )}
          </View>
          <View style={styles.logoButtons}>
            <Button
              title={t('screens.profile.qrStudio.chooseLogo')}
              kind="quiet"
              isSmall
              onPress={chooseLogo}
            />
            {design.logo && (
              <Button
                title={t('screens.profile.qrStudio.removeLogo')}
                kind="danger"
                isSmall
                onPress={() => change({ logo: null })}
              />
            )}
          </View>
        </View>
        {design.logo && (
          <Segments
            label={t('screens.profile.qrStudio.logoTitle')}
            segments={(Object.keys(LOGO_SIZES) as LogoSize[]).map((value) => ({
              value,
              label: t(`screens.profile.qrStudio.size_${value}`),
            }))}
            selected={design.logoSize}
            onSelect={(logoSize) => change({ logoSize })}
          />
        )}
      </Card>
      <ColorPickerModal
        visible={picked !== null}
        initialColor={design[target]}
        title={t(
          target === 'background'
            ? 'screens.profile.qrStudio.bgColor'
            : 'screens.profile.qrStudio.qrColor',
        )}
        onConfirm={(color) => {
          change({ [target]: color });
          setPicked(null);
        }}
        onCancel={() => setPicked(null)}
      />
    </Page>
  );
}

/** Undefined until it is known whether there is one. */
function useAffiliationLink(): string | null | undefined {
  const [link, setLink] = useState<string | null>();
  useEffect(() => {
    let isCurrent = true;
    ProfileApi.getQRCode().then(
      (data) => isCurrent && setLink(data?.affiliation_url || null),
      () => isCurrent && setLink(null),
    );
    return () => {
      isCurrent = false;
    };
  }, []);
  return link;
}

const createAffiliationQrStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    preview: { alignItems: 'center' },
    frame: { padding: spacing.sm, borderRadius: borderRadius.xl },
    hint: {
      color: colors.textSecondary,
      fontSize: fontSize.sm,
      lineHeight: 17,
      textAlign: 'center',
    },
    title: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    logoRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
    logo: {
      width: 56,
      height: 56,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: borderRadius.lg,
      overflow: 'hidden',
      backgroundColor: colors.surface2,
    },
    logoPicture: { width: 56, height: 56 },
    logoButtons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  });

const useAffiliationQrStyles = makeStyles(createAffiliationQrStyles);
