import { Image, StyleSheet, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { choosePhoto } from '../../../platform/picker';
import { Button } from '../../../ui/Button';
import { Card } from '../../../ui/rows/Card';
import { TextField } from '../../../ui/TextField';
import { CardTitle } from './CardTitle';
import type { GroupForm } from './groupForm';

const NO_PHOTO = require('../../../../assets/images/avatar/group_default.png');

type Props = { form: GroupForm; change: (fields: Partial<GroupForm>) => void };

/** What the group is called, what it is about and how it looks in lists. */
export function IdentityCard({ form, change }: Props) {
  const { t } = useI18n();
  const { photo, name, description } = form;
  const pickPhoto = async () => {
    const picked = await choosePhoto().catch(() => undefined);
    if (picked) change({ photo: picked });
  };
  return (
    <Card>
      <CardTitle title={t('screens.createGroup.identitySection')} />
      <View style={styles.line}>
        <Image source={photo ? { uri: photo.uri } : NO_PHOTO} style={styles.photo} />
        <View style={styles.buttons}>
          <Button
            kind="quiet"
            icon="camera-outline"
            title={t('screens.createGroup.choosePhoto')}
            onPress={() => void pickPhoto()}
          />
          {photo && (
            <Button
              kind="danger"
              title={t('common.buttons.remove')}
              onPress={() => change({ photo: null })}
            />
          )}
        </View>
      </View>
      <TextField
        label={t('screens.createGroup.nameRequired')}
        placeholder={t('screens.createGroup.namePlaceholder')}
        value={name}
        onChangeText={(text) => change({ name: text })}
        maxLength={100}
        hasCount
      />
      <TextField
        label={t('screens.createGroup.descriptionOptional')}
        placeholder={t('screens.createGroup.descriptionPlaceholder')}
        value={description}
        onChangeText={(text) => change({ description: text })}
        maxLength={500}
        hasCount
        multiline
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  photo: { width: 104, height: 104, borderRadius: 18 },
  buttons: { flex: 1, alignItems: 'flex-start', gap: 8 },
});
