import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { useI18n } from '../../i18n';
import { copyText } from '../../platform/clipboard';
import { isBrowser } from '../../platform/device';
import { openAddress } from '../../platform/links';
import { shareText } from '../../platform/share';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { Icon } from '../../ui/icons/Icon';
import { Sheet } from '../../ui/layers/Sheet';
import { makeStyles, type Theme } from '../../ui/theme';
import { linkOf, SHARE_TARGETS } from './shareTargets';
import { type PanelProps, usePanel } from './usePanel';

const COPIED_FOR_MS = 2000;

/** Passes a post on outside the app, by the link to its public page. */
export function ShareSheet({ visible, onClose }: PanelProps) {
  const { t } = useI18n();
  const real = usePanel('share');
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={t('screens.reals.shareTitle')}
      icon="share-social-outline"
    >
      {real && (
        <Content
          key={`${real.id_real} ${visible}`}
          link={linkOf(real.id_real)}
          title={real.titre_real || 'Vaylo Real'}
        />
      )}
    </Sheet>
  );
}

function Content({ link, title }: { link: string; title: string }) {
  const styles = useShareStyles();
  const { t } = useI18n();
  const [error, setError] = useState<string | null>(null);

  const shareToNetwork = async ({ address }: (typeof SHARE_TARGETS)[number]) => {
    const target = address(encodeURIComponent(link), encodeURIComponent(title));
    if (await openAddress(target)) return setError(null);
    console.error('Error opening link:', target);
    setError(t('screens.reals.shareModal.failed'));
  };
  const handleNativeShare = async () => {
    const outcome = await shareText(`${title}\n${link}`);
    setError(outcome === 'failed' ? t('screens.reals.shareModal.failed') : null);
  };

  return (
    <View style={styles.content}>
      {!isBrowser && (
        <Button
          kind="quiet"
          icon="phone-portrait-outline"
          title={t('screens.reals.shareModal.title')}
          onPress={handleNativeShare}
        />
      )}
      <View style={styles.targets}>
        {SHARE_TARGETS.map((target) => (
          <Pressable
            key={target.id}
            onPress={() => shareToNetwork(target)}
            role="button"
            style={({ pressed }) => [styles.target, pressed && styles.pressed]}
          >
            <View style={styles.disc}>
              <Icon name={target.icon} size={24} color={target.color} />
            </View>
            <Text style={styles.label}>{target.label}</Text>
          </Pressable>
        ))}
      </View>
      <CopyRow link={link} />
      <ErrorLine text={error} />
    </View>
  );
}

function CopyRow({ link }: { link: string }) {
  const styles = useShareStyles();
  const { t } = useI18n();
  const [linkCopied, setLinkCopied] = useState(false);
  const [isFailed, setFailed] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const copyToClipboard = async () => {
    const isCopied = await copyText(link);
    if (!isCopied) console.error('Error copying to clipboard:', link);
    setLinkCopied(isCopied);
    setFailed(!isCopied);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setLinkCopied(false), COPIED_FOR_MS);
  };

  return (
    <>
      <View style={styles.copyRow}>
        <TextInput
          value={link}
          readOnly
          selectTextOnFocus
          aria-label={t('screens.reals.shareModal.link')}
          style={styles.link}
        />
        <Pressable
          onPress={copyToClipboard}
          role="button"
          style={({ pressed }) => [
            styles.copy,
            linkCopied && styles.copied,
            pressed && styles.pressed,
          ]}
        >
          <Icon
            name={linkCopied ? 'checkmark' : 'copy-outline'}
            size={18}
            style={styles.copyText}
          />
          <Text style={styles.copyText} aria-live="polite">
            {t(linkCopied ? 'screens.reals.shareModal.copied' : 'screens.reals.shareModal.copy')}
          </Text>
        </Pressable>
      </View>
      <ErrorLine text={isFailed ? t('screens.reals.shareModal.copyFailed') : null} />
    </>
  );
}

const createShareStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    content: { gap: spacing.lg },
    targets: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.md },
    target: { width: '33.33%', minHeight: 84, alignItems: 'center', gap: 6 },
    disc: {
      width: 52,
      height: 52,
      borderRadius: 26,
      alignItems: 'center',
      justifyContent: 'center',
      // White in both themes: the marks keep their own colours, and one of them is black.
      backgroundColor: colors.white,
      borderWidth: 1,
      borderColor: colors.borderLight,
    },
    label: { color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 16 },
    pressed: { opacity: 0.75 },
    copyRow: { flexDirection: 'row', gap: spacing.sm },
    link: {
      flex: 1,
      minWidth: 0,
      height: 48,
      paddingHorizontal: spacing.lg,
      borderRadius: 24,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
      color: colors.textMuted,
      fontSize: fontSize.md,
    },
    copy: {
      minWidth: 112,
      height: 48,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      paddingHorizontal: spacing.lg,
      borderRadius: 24,
      backgroundColor: colors.primary,
    },
    copied: { backgroundColor: '#22c55e' },
    copyText: {
      color: colors.textInverse,
      fontSize: fontSize.md,
      fontWeight: fontWeight.semibold,
    },
  });

const useShareStyles = makeStyles(createShareStyles);
