import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Alert, StyleSheet, View } from 'react-native';
import { useAuth } from '../../auth/AuthProvider';
import { useI18n } from '../../i18n';
import { supportAddress } from '../../i18n/catalogues/addresses';
import { Button } from '../../ui/Button';
import type { ProfileRoutes } from '../../ui/navigation/routes';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { writeToSupport } from './support';

/** The password, and the way to leave for good. */
export function AccountCard() {
  const { t } = useI18n();
  const { user } = useAuth();
  const navigation = useNavigation<NativeStackNavigationProp<ProfileRoutes, 'Settings'>>();

  /** Support deletes accounts; the app only writes the request. */
  const askForDeletion = async () => {
    const name = user?.pseudo ?? user?.pseudo_utilisateur ?? '';
    const isOpen = await writeToSupport('Account Deletion', `Please delete my account: ${name}`);
    if (!isOpen) Alert.alert(t('settings.account.deleteTitle'), supportAddress);
  };
  const handleDeleteAccount = () =>
    Alert.alert(
      t('settings.account.deleteTitle'),
      `${t('settings.account.deleteConfirm')}\n\n${t('settings.account.deleteByMail')}`,
      [
        { text: t('common.buttons.cancel'), style: 'cancel' },
        {
          text: t('settings.account.deleteAction'),
          style: 'destructive',
          onPress: () => void askForDeletion(),
        },
      ],
    );

  return (
    <SectionCard title={t('settings.account.title')} icon="person-outline">
      <ListRow
        title={t('settings.account.changePassword')}
        onPress={() => navigation.navigate('ChangePassword')}
        opens
      />
      <View style={styles.button}>
        <Button
          title={t('settings.account.deleteAccount')}
          icon="trash-outline"
          kind="danger"
          onPress={handleDeleteAccount}
        />
      </View>
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 12 },
});
