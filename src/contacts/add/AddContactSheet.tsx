import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CircleId, FoundUser } from '../../server/contracts/contacts';
import { Icon } from '../../ui/icons/Icon';
import { Sheet } from '../../ui/layers/Sheet';
import { SearchField } from '../../ui/SearchField';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { CircleButtons } from '../CircleButtons';
import { FoundUsers } from './FoundUsers';

/** What can't be a whole code yet gets no button. */
const SHORTEST_CODE = 8;

type Props = {
  visible: boolean;
  /** Closes the sheet for good: the next time it starts empty. */
  onClose: () => void;
  onScan: () => void;
  onRequest: (user: FoundUser, circle: CircleId) => void;
  /** Answers whether the code led to an invitation; otherwise it stays in its field. */
  onInviteCode: (code: string) => Promise<boolean>;
};

/** Finds people by name or e-mail, and takes invitation codes. */
export function AddContactSheet({ visible, onClose, onScan, onRequest, onInviteCode }: Props) {
  const styles = useAddContactStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const [query, setQuery] = useState('');
  const [code, setCode] = useState('');
  const [chosen, setChosen] = useState<FoundUser | null>(null);

  const empty = () => {
    setQuery('');
    setChosen(null);
  };
  const close = () => {
    empty();
    onClose();
  };
  const sendCode = async () => {
    if (!(await onInviteCode(code))) return;
    setCode('');
    close();
  };

  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={t('screens.contacts.addContact')}
      action={{
        icon: 'qr-code-outline',
        label: t('common.labels.scanQr'),
        onPress: () => {
          empty();
          onScan();
        },
      }}
      isTall
      isKept
    >
      <View style={styles.fields}>
        <SearchField
          placeholder={t('screens.contacts.searchPlaceholder')}
          value={query}
          onChangeText={(text) => {
            setQuery(text);
            setChosen(null);
          }}
        />
        <TextField
          label={t('screens.contacts.invite.codePlaceholder')}
          hideLabel
          placeholder={t('screens.contacts.invite.codePlaceholder')}
          icon="link"
          value={code}
          onChangeText={setCode}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="go"
          onSubmitEditing={sendCode}
          action={
            code.trim().length >= SHORTEST_CODE
              ? {
                  icon: 'arrow-forward-circle',
                  label: t('common.buttons.confirm'),
                  onPress: sendCode,
                }
              : undefined
          }
        />
      </View>
      {chosen ? (
        <View style={styles.chooser}>
          <Text style={styles.title}>{t('screens.contacts.selectCircle')}</Text>
          <Text style={styles.name}>{chosen.pseudo_utilisateur}</Text>
          <CircleButtons
            onChoose={(circle) => {
              close();
              onRequest(chosen, circle);
            }}
          />
          <Pressable
            onPress={() => setChosen(null)}
            role="button"
            aria-label={t('common.labels.back')}
            style={styles.back}
          >
            <Icon name="arrow-back" size={24} color={theme.colors.textMuted} />
          </Pressable>
        </View>
      ) : (
        <FoundUsers query={query} onChoose={setChosen} />
      )}
    </Sheet>
  );
}

const createAddContactStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    fields: { gap: spacing.sm, marginBottom: spacing.md },
    chooser: { flex: 1, alignItems: 'center', gap: spacing.sm, paddingTop: spacing.sm },
    title: { color: colors.textMuted, fontSize: fontSize.md },
    name: {
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
      marginBottom: spacing.sm,
      textAlign: 'center',
    },
    back: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  });

const useAddContactStyles = makeStyles(createAddContactStyles);
