import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { Alert, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { GroupsApi } from '../../messaging/GroupsApi';
import type { CircleId, CircleType, ContactRecord } from '../../server/contracts/contacts';
import { createPresses } from '../../server/presses';
import { Button } from '../../ui/Button';
import { ContentState } from '../../ui/loading/ContentState';
import { failureText } from '../../ui/loading/failureText';
import { useAction } from '../../ui/loading/useAction';
import type { TalkRoutes } from '../../ui/navigation/routes';
import { Page } from '../../ui/page/Page';
import { Card } from '../../ui/rows/Card';
import { Segments } from '../../ui/Segments';
import { makeStyles, type Theme } from '../../ui/theme';
import { ContactsApi } from '../ContactsApi';
import { AudienceCard } from './create/AudienceCard';
import { CardTitle } from './create/CardTitle';
import {
  emptyForm,
  findMistake,
  type GroupForm,
  toggleMember,
  toNewGroup,
  withVisibility,
} from './create/groupForm';
import { IdentityCard } from './create/IdentityCard';
import { MemberPager } from './create/MemberPager';
import { ThemeCard } from './create/ThemeCard';

type People = { circles: readonly CircleType[]; contacts: readonly ContactRecord[] };

/** Whoever can't be loaded can't be chosen; a public group needs nobody. */
const NOBODY: People = { circles: [], contacts: [] };

function usePeople() {
  const [people, setPeople] = useState<People>();
  useEffect(() => {
    Promise.all([ContactsApi.getCircleTypes(), ContactsApi.getContacts()]).then(
      ([circles, contacts]) => setPeople({ circles, contacts }),
      (error: unknown) => {
        console.error('Error loading data:', error);
        setPeople(NOBODY);
      },
    );
  }, []);
  return people;
}

/** Makes a private group out of contacts, or a public one that people find. */
export function CreateGroupScreen() {
  const styles = useCreateGroupStyles();
  const { t, language } = useI18n();
  const navigation = useNavigation<NativeStackNavigationProp<TalkRoutes, 'CreateGroup'>>();
  const { params } = useRoute<RouteProp<TalkRoutes, 'CreateGroup'>>();
  const people = usePeople();
  const [form, setForm] = useState(() =>
    emptyForm(language, (params?.circleType || 1) as CircleId),
  );
  const change = (fields: Partial<GroupForm>) => setForm((before) => ({ ...before, ...fields }));
  const isPrivate = form.visibility === 'private';
  const [shownLanguage, setShownLanguage] = useState(language);
  if (shownLanguage !== language) {
    setShownLanguage(language);
    if (isPrivate) change({ groupLanguage: language });
  }

  const [asPress] = useState(createPresses);
  const tell = (message: string) => Alert.alert(t('screens.createGroup.error'), message);
  const { run: create, isBusy } = useAction(async () => {
    const mistake = findMistake(form);
    if (mistake) return tell(t(mistake));
    const group = toNewGroup(form, language);
    try {
      const { group_id, name } = await asPress(JSON.stringify(group), (key) =>
        GroupsApi.createGroup(group, { key }),
      );
      const groupAccentColor = form.isThemed ? form.primary : null;
      navigation.replace('GroupChat', { groupId: group_id, groupName: name, groupAccentColor });
    } catch (error) {
      console.error('Error creating group:', error);
      tell(failureText(error, t('screens.createGroup.errorCreate')));
    }
  });

  if (!people)
    return (
      <Page title={t('screens.createGroup.title')} end={null} isList>
        <ContentState state="loading" />
      </Page>
    );
  return (
    <Page
      title={t('screens.createGroup.title')}
      end={null}
      isFullHeight
      foot={
        <Button
          icon="checkmark"
          title={t('screens.createGroup.create')}
          onPress={() => void create()}
          busy={isBusy}
          disabled={!form.name.trim()}
        />
      }
    >
      <Card>
        <CardTitle title={t(`screens.createGroup.${form.visibility}ModeTitle`)} />
        <Text style={styles.hint}>{t(`screens.createGroup.${form.visibility}ModeHint`)}</Text>
        <Segments
          label={t('screens.createGroup.configureMode')}
          segments={[
            { value: 'private', label: t('screens.createReal.form.private'), icon: 'lock-closed' },
            { value: 'public', label: t('screens.createReal.form.public'), icon: 'globe' },
          ]}
          selected={form.visibility}
          onSelect={(visibility) => setForm(withVisibility(form, visibility, language))}
        />
      </Card>
      <IdentityCard form={form} change={change} />
      {isPrivate && (
        <Card>
          <View style={styles.line}>
            <CardTitle title={t('screens.createGroup.addMembers')} />
            <Text style={styles.count} role="status">
              {`${form.members.length} ${t('screens.createGroup.members')}`}
            </Text>
          </View>
          <MemberPager
            contacts={people.contacts}
            chosen={form.members}
            onToggle={(id) =>
              setForm((before) => ({ ...before, members: toggleMember(before.members, id) }))
            }
          />
        </Card>
      )}
      <AudienceCard form={form} change={change} circles={people.circles} />
      <ThemeCard form={form} change={change} />
      <Text style={styles.hint}>
        {t(`screens.createGroup.${isPrivate ? 'submitHintPrivate' : 'submitHintPublic'}`)}
      </Text>
    </Page>
  );
}

const createCreateGroupStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    hint: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    count: { color: colors.primary, fontSize: fontSize.md, fontWeight: fontWeight.semibold },
  });

const useCreateGroupStyles = makeStyles(createCreateGroupStyles);
