import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { ErrorLine } from '../../../ui/form/ErrorLine';
import { Sheet } from '../../../ui/layers/Sheet';
import { ContentState } from '../../../ui/loading/ContentState';
import { PdfViewer } from '../../../ui/PdfViewer';
import { Segments } from '../../../ui/Segments';
import { makeStyles, type Theme } from '../../../ui/theme';
import { RetentionTab } from '../retention/RetentionTab';
import { OptionsTab } from './OptionsTab';
import { SoundsTab } from './SoundsTab';
import type { ChatSettingsPanelState } from './useChatSettingsPanel';

/** Sounds, troll effects and how long messages stay, above the whole Talk hub. */
export function ChatSettingsPanel({ panel }: { panel: ChatSettingsPanelState }) {
  const styles = usePanelStyles();
  const { t } = useI18n();
  const { panelOpen, activeTab, chatSettings, retention, openTab, close } = panel;
  const { settings, busy, error, load, updateSetting } = chatSettings;

  const content = () => {
    if (busy === 'loading')
      return <ContentState state="loading" title={t('screens.talk.settingsPanel.loading')} />;
    if (activeTab === 'messages') return <RetentionTab retention={retention} />;
    if (!settings)
      return (
        <ContentState
          state="failed"
          title={t('screens.talk.settingsPanel.loadError')}
          action={{ title: t('common.labels.tryAgain'), icon: 'refresh', onPress: load }}
        />
      );
    const tab = { settings, isSaving: busy === 'saving', onChange: updateSetting };
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scrolled}>
        {activeTab === 'options' ? (
          <OptionsTab {...tab} />
        ) : (
          <SoundsTab
            {...tab}
            preview={panel.preview}
            openGroup={panel.openSoundGroup}
            onOpenGroup={panel.setOpenSoundGroup}
          />
        )}
      </ScrollView>
    );
  };

  return (
    <>
      <Sheet
        visible={panelOpen}
        onClose={close}
        isFull
        icon="settings"
        title={t('screens.talk.menu.settings')}
      >
        <View style={styles.tabs}>
          <Segments
            segments={[
              { value: 'options', label: t('screens.talk.settingsPanel.tabs.options') },
              { value: 'audio', label: t('screens.talk.settingsPanel.tabs.customizationAudio') },
              { value: 'messages', label: t('screens.talk.settingsPanel.tabs.messages') },
            ]}
            selected={activeTab}
            onSelect={openTab}
          />
        </View>
        <View style={styles.content}>{content()}</View>
        {busy === 'saving' && (
          <Text style={styles.saving} role="status">
            {t('screens.talk.settingsPanel.saving')}
          </Text>
        )}
        <ErrorLine text={error && settings && t(`screens.talk.settingsPanel.${error}Error`)} />
      </Sheet>
      <PdfViewer pdf={panelOpen ? retention.viewer : null} onClose={retention.closeViewer} />
    </>
  );
}

const createPanelStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    tabs: { marginBottom: spacing.sm },
    content: { flex: 1 },
    saving: { color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 17 },
    scrolled: { paddingVertical: spacing.sm },
  });

const usePanelStyles = makeStyles(createPanelStyles);
