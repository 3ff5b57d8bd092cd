import { useRef, useState } from 'react';
import { Alert, StyleSheet, View } from 'react-native';
import { type TextKey, useI18n } from '../../i18n';
import type { ReportReason } from '../../server/contracts/reals';
import { Button } from '../../ui/Button';
import type { IconName } from '../../ui/icons/Icon';
import { Sheet } from '../../ui/layers/Sheet';
import { failureText } from '../../ui/loading/failureText';
import { ListRow } from '../../ui/rows/ListRow';
import { useTheme } from '../../ui/theme';
import { useFeed } from '../feed/feed';
import { RealsApi } from '../RealsApi';
import { type PanelProps, usePanel } from './usePanel';

/** What a reader can do against a post. */
export function MoreMenu({ visible, onClose }: PanelProps) {
  const { t } = useI18n();
  const { theme } = useTheme();
  const feed = useFeed();
  const real = usePanel('more');
  const isRunning = useRef(false);
  const [isBusy, setBusy] = useState(false);

  /** Runs once, and closes the menu whatever comes of it; what failed says so. */
  const act = (work: () => Promise<unknown>, failedText: TextKey) => async () => {
    if (isRunning.current) return;
    if (!feed.isSignedIn()) return onClose();
    isRunning.current = true;
    setBusy(true);
    try {
      await work();
    } catch (failure) {
      const words = failureText(failure, '');
      console.error('Error in the post menu:', words);
      Alert.alert(t(failedText), words);
    }
    isRunning.current = false;
    setBusy(false);
    onClose();
  };

  const { id_real = 0, author_id } = real ?? {};

  const handleHidePost = async () => {
    try {
      await RealsApi.write('hide_post', { id_real });
    } finally {
      // Nobody has to look at it any longer, even where it will be back with the next load.
      feed.remove((one) => one.id_real === id_real);
    }
  };
  const handleBlockCreator = async () => {
    if (!author_id) return;
    await RealsApi.write('block_creator', { user_id: author_id });
    feed.remove((one) => one.author_id === author_id);
  };
  const handleReportPost = (reason: ReportReason) => () =>
    RealsApi.write('report', { id_real, reason });
  const handleRequestCommunityNote = () => RealsApi.write('request_community_note', { id_real });

  const entry = (
    icon: IconName,
    title: TextKey,
    work: () => Promise<unknown>,
    failedText: TextKey = 'screens.reals.moreMenu.failed',
    isDestructive = false,
  ) => (
    <ListRow
      icon={icon}
      title={t(title)}
      isDestructive={isDestructive}
      disabled={isBusy}
      onPress={act(work, failedText)}
    />
  );
  const rule = <View style={[styles.rule, { backgroundColor: theme.colors.borderLight }]} />;

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={t('screens.reals.moreMenu.title')}
      animation="fade"
    >
      {entry(
        'eye-off-outline',
        'screens.reals.moreMenu.hide',
        handleHidePost,
        'screens.reals.moreMenu.hideFailed',
      )}
      {!!author_id &&
        !feed.isOwn(author_id) &&
        entry(
          'ban-outline',
          'screens.reals.moreMenu.block',
          handleBlockCreator,
          'screens.reals.moreMenu.failed',
          true,
        )}
      {rule}
      {entry('flag-outline', 'screens.reals.moreMenu.report', handleReportPost('inappropriate'))}
      {entry(
        'shield-outline',
        'screens.reals.moreMenu.reportIllegalEU',
        handleReportPost('illegal_eu'),
      )}
      {rule}
      {entry('people-outline', 'screens.reals.moreMenu.communityNote', handleRequestCommunityNote)}
      <View style={styles.cancel}>
        <Button kind="quiet" title={t('common.buttons.cancel')} onPress={onClose} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  rule: { height: 1, marginVertical: 4 },
  cancel: { marginTop: 12 },
});
