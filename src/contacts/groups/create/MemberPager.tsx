import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getPhotoUrl } from '../../../platform/mediaAddress';
import type { ContactRecord } from '../../../server/contracts/contacts';
import { Icon } from '../../../ui/icons/Icon';
import { SearchField } from '../../../ui/SearchField';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { PersonRow } from '../../PersonRow';
import { pagesOf } from './groupForm';

type Props = {
  contacts: readonly ContactRecord[];
  chosen: readonly number[];
  onToggle: (id: number) => void;
};

/** The contacts, a few at a time, each with a tick when they are in the new group. */
export function MemberPager({ contacts, chosen, onToggle }: Props) {
  const styles = useMemberPagerStyles();
  const { t } = useI18n();
  const [search, setSearch] = useState('');
  const [width, setWidth] = useState(0);
  const [page, setPage] = useState(0);
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  const pages = pagesOf(contacts, search);

  const turnTo = (next: number, animated: boolean) => {
    setPage(next);
    pager.current?.scrollTo({ x: next * width, animated });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: another number of pages starts over
  useEffect(() => turnTo(0, false), [pages.length]);

  return (
    <View style={styles.all}>
      <SearchField
        placeholder={t('screens.createGroup.searchContacts')}
        value={search}
        onChangeText={setSearch}
      />
      {pages.length === 0 ? (
        <Text style={styles.empty}>
          {t(`screens.createGroup.${search ? 'noContactsMatch' : 'noContactsAvailable'}`)}
        </Text>
      ) : (
        <ScrollView
          ref={pager}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={32}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          onScroll={({ nativeEvent }) => {
            if (width) setPage(Math.round(nativeEvent.contentOffset.x / width));
          }}
        >
          {pages.map((people, index) => (
            <View
              key={people[0]?.id_utilisateur}
              style={[styles.page, { width }]}
              // What can't be seen takes no focus.
              aria-hidden={index !== page}
              {...(index !== page && { inert: true })}
            >
              {people.map((contact) => (
                <Person
                  key={contact.id_utilisateur}
                  contact={contact}
                  isChosen={chosen.includes(contact.id_utilisateur)}
                  onToggle={onToggle}
                />
              ))}
            </View>
          ))}
        </ScrollView>
      )}
      {pages.length > 1 && (
        <View style={styles.numbers}>
          {pages.map((people, index) => (
            <Pressable
              key={people[0]?.id_utilisateur}
              onPress={() => turnTo(index, true)}
              role="button"
              aria-current={index === page ? 'page' : undefined}
              style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
            >
              <View style={[styles.number, index === page && styles.current]}>
                <Text style={[styles.digit, index === page && styles.currentDigit]}>
                  {index + 1}
                </Text>
              </View>
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}

type PersonProps = { contact: ContactRecord; isChosen: boolean; onToggle: (id: number) => void };

function Person({ contact, isChosen, onToggle }: PersonProps) {
  const styles = useMemberPagerStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  return (
    <Pressable
      onPress={() => onToggle(contact.id_utilisateur)}
      role="checkbox"
      aria-checked={isChosen}
      style={({ pressed }) => [styles.person, isChosen && styles.chosen, pressed && styles.pressed]}
    >
      <PersonRow
        photo={getPhotoUrl(contact.profile_photo_url, contact.profilePhoto)}
        photoSize={40}
        name={contact.pseudo_utilisateur}
        end={
          <View style={[styles.box, isChosen && styles.ticked]}>
            {isChosen && <Icon name="checkmark" size={16} color={theme.colors.textInverse} />}
          </View>
        }
      >
        <Text style={styles.hint}>{t('screens.createGroup.tapToSelect')}</Text>
      </PersonRow>
    </Pressable>
  );
}

const createMemberPagerStyles = ({ colors, spacing, fontSize, fontWeight, borderRadius }: Theme) =>
  StyleSheet.create({
    all: { gap: spacing.md },
    empty: {
      paddingVertical: spacing.xl,
      color: colors.textSecondary,
      fontSize: fontSize.md,
      textAlign: 'center',
    },
    page: { gap: spacing.sm },
    person: {
      padding: spacing.sm,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
    },
    chosen: { borderColor: colors.primary, backgroundColor: colors.primaryAlpha(0.12) },
    pressed: { opacity: 0.75 },
    hint: { color: colors.textSecondary, fontSize: fontSize.sm },
    box: {
      width: 24,
      height: 24,
      marginRight: 4,
      borderRadius: 12,
      borderWidth: 2,
      borderColor: colors.textSecondary,
      alignItems: 'center',
      justifyContent: 'center',
    },
    ticked: { borderColor: colors.primary, backgroundColor: colors.primary },
    numbers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
    touch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    number: {
      width: 30,
      height: 30,
      borderRadius: 15,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.bgInput,
    },
    current: { backgroundColor: colors.primary },
    digit: { color: colors.textMuted, fontSize: fontSize.md, fontVariant: ['tabular-nums'] },
    currentDigit: { color: colors.textInverse, fontWeight: fontWeight.semibold },
  });

const useMemberPagerStyles = makeStyles(createMemberPagerStyles);
