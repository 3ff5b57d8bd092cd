import { StyleSheet, View } from 'react-native';
import { useI18n } from '../i18n';
import { ContentState } from '../ui/loading/ContentState';
import { openRoute } from '../ui/navigation/navigate';
import { useTheme } from '../ui/theme';
import { MenuNav } from '../ui/topBar';

export function RealsScreen() {
  const { t } = useI18n();
  const { theme } = useTheme();
  return (
    <View style={[styles.screen, { backgroundColor: theme.colors.bgDark }]}>
      <MenuNav routeName="Reals" />
      <ContentState
        state="empty"
        icon="film-outline"
        title={t('common.labels.comingSoon')}
        action={{
          title: t('screens.talk.title'),
          icon: 'chatbubbles-outline',
          onPress: () => openRoute('Talk'),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
