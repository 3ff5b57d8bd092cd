import { Alert, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { copyText } from '../../platform/clipboard';
import { shareText } from '../../platform/share';
import { Button } from '../../ui/Button';
import { makeStyles, type Theme } from '../../ui/theme';

/** A booking link that is ready to be handed on. */
export function LinkCard({ link, hasButtons }: { link: string; hasButtons: boolean }) {
  const styles = useLinkCardStyles();
  const { t } = useI18n();
  const sayCopied = () =>
    Alert.alert(t('common.status.success'), t('screens.calendar.share.copied'));
  const share = async () => {
    if ((await shareText(link)) === 'copied') sayCopied();
  };
  const copy = async () => {
    if (await copyText(link)) sayCopied();
    else await shareText(link);
  };
  return (
    <View style={styles.card} role="status">
      <Text style={styles.title}>{t('screens.calendar.share.linkReady')}</Text>
      <Text style={styles.link} numberOfLines={2} selectable>
        {link}
      </Text>
      {hasButtons && (
        <View style={styles.buttons}>
          <Button
            title={t('screens.calendar.share.copy')}
            icon="copy-outline"
            onPress={copy}
            kind="quiet"
            isSmall
          />
          <Button
            title={t('screens.calendar.share.shareSystem')}
            icon="share-social-outline"
            onPress={share}
            kind="quiet"
            isSmall
          />
        </View>
      )}
    </View>
  );
}

const createLinkCardStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm,
      padding: spacing.md,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.primaryAlpha(0.1),
    },
    title: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    link: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 19 },
    buttons: { flexDirection: 'row', gap: spacing.md },
  });

const useLinkCardStyles = makeStyles(createLinkCardStyles);
