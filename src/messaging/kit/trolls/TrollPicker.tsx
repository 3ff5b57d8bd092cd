import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasText, useI18n } from '../../../i18n';
import type { TrollCategory, TrollItem } from '../../../server/contracts/trolls.ts';
import { ChipRow } from '../../../ui/ChipRow';
import { Sheet } from '../../../ui/layers/Sheet';
import { ContentState } from '../../../ui/loading/ContentState';
import { useLatest } from '../../../ui/loading/useLatest';
import { makeStyles, type Theme } from '../../../ui/theme';
import { DEFAULT_TROLLS, trollIcon } from './catalogue';
import { TrollApi } from './TrollApi';
import { TrollRow } from './TrollRow';

type Props = {
  visible: boolean;
  targetUserId: number;
  targetUserName: string;
  onClose: () => void;
  onSent: (item: TrollItem) => void;
};

const EVERY_CATEGORY = '';

/** The sheet's title, categories and edges; with them it takes 70 % of the screen. */
const AROUND_LIST = 146;

/** The effects that one person can send another; a tap sends. */
export function TrollPicker({ visible, targetUserId, targetUserName, onClose, onSent }: Props) {
  const styles = useTrollPickerStyles();
  const { t, language } = useI18n();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const latest = useLatest();
  const [categories, setCategories] = useState<TrollCategory[]>([]);
  const [isLoading, setLoading] = useState(true);
  const [selected, setSelected] = useState(EVERY_CATEGORY);
  const [sendingId, setSendingId] = useState<number | null>(null);

  const loadCatalog = useEffectEvent(async () => {
    const isCurrent = latest.begin();
    setLoading(true);
    const loaded = await TrollApi.getCatalog(language);
    if (!isCurrent()) return;
    setCategories(Array.isArray(loaded) && loaded.length ? loaded : DEFAULT_TROLLS);
    setLoading(false);
  });
  useEffect(() => {
    if (visible) void loadCatalog();
  }, [visible]);

  const handleSendTroll = async (item: TrollItem) => {
    if (sendingId !== null) return;
    setSendingId(item.item_id);
    try {
      await TrollApi.sendTroll(targetUserId, item.item_id);
      onSent(item);
      onClose();
    } catch (error) {
      console.error('Failed to send troll:', error);
    }
    setSendingId(null);
  };

  const labelOf = (key: string) => {
    const textKey = `screens.troll.categories.${key}`;
    return hasText(textKey) ? t(textKey) : key;
  };
  // A category that the newest catalogue has no longer selects nothing.
  const chosen = categories.filter(({ action_key }) => action_key === selected);
  const items = (chosen.length ? chosen : categories).flatMap((category) => category.items);
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={`${t('screens.troll.sendTo')} ${targetUserName}`}
    >
      <View style={styles.strip}>
        <ChipRow
          chips={categories.map(({ action_key }) => ({
            value: action_key,
            emoji: trollIcon(action_key),
            label: labelOf(action_key),
          }))}
          selected={selected}
          onSelect={(key) => setSelected(key === selected ? EVERY_CATEGORY : key)}
        />
      </View>
      <View style={{ height: 0.7 * height - bottom - AROUND_LIST }}>
        {isLoading ? (
          <ContentState state="loading" />
        ) : (
          <FlatList
            data={items}
            keyExtractor={({ item_id }) => String(item_id)}
            renderItem={({ item }) => (
              <TrollRow
                item={item}
                isSending={item.item_id === sendingId}
                onSend={handleSendTroll}
              />
            )}
            extraData={sendingId}
            contentContainerStyle={styles.list}
            ListEmptyComponent={<ContentState state="empty" title={t('screens.troll.noItems')} />}
          />
        )}
      </View>
    </Sheet>
  );
}

const createTrollPickerStyles = ({ spacing }: Theme) =>
  StyleSheet.create({
    // The categories scroll on to the edges of the sheet.
    strip: { marginHorizontal: -spacing.lg, marginBottom: spacing.sm },
    list: { flexGrow: 1, gap: spacing.sm, paddingBottom: spacing.sm },
  });

const useTrollPickerStyles = makeStyles(createTrollPickerStyles);
