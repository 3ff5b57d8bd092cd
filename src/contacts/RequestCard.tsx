import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useI18n } from '../i18n';
import { getPhotoUrl } from '../platform/mediaAddress';
import type { CircleType, ContactRequest } from '../server/contracts/contacts';
import { Avatar } from '../ui/Avatar';
import { CountBadge } from '../ui/CountBadge';
import { Icon } from '../ui/icons/Icon';
import { useCardStyles } from '../ui/rows/Card';
import { ListRow } from '../ui/rows/ListRow';
import { makeStyles, type Theme, useTheme } from '../ui/theme';
import { AnswerButtons, type RequestAnswer } from './AnswerButtons';
import { colorOfCircle, getTypeLabel, useCircleColors } from './circles';

/** Lower screens show the contacts first; who was asked is one press away. */
const ROOMY = 800;
const MOST_FACES = 4;

type Requests = { requests: readonly ContactRequest[]; types: readonly CircleType[] };

const photoOf = (request: ContactRequest) =>
  getPhotoUrl(request.profile_photo_url, request.profilePhoto);

type ReceivedProps = Requests & {
  onAnswer: (answer: RequestAnswer, request: ContactRequest) => void;
  /** The person whose request is being answered. */
  answering: number | null;
};

/** The requests that wait for the person's own answer. */
export function ReceivedRequests({ requests, types, onAnswer, answering }: ReceivedProps) {
  const card = useCardStyles();
  const styles = useRequestCardStyles();
  const { t } = useI18n();
  if (requests.length === 0) return null;
  return (
    <View style={[card.surface, styles.card]}>
      <View style={styles.header}>
        <Text style={styles.title} role="heading" aria-level={2}>
          {t('screens.contacts.pendingTitle')}
        </Text>
        <CountBadge count={requests.length} />
      </View>
      {requests.map((request) => (
        <RequestRow
          key={request.id_utilisateur}
          request={request}
          types={types}
          action={
            <AnswerButtons
              name={request.pseudo_utilisateur}
              isBusy={answering === request.id_utilisateur}
              onAnswer={(answer) => onAnswer(answer, request)}
            />
          }
        />
      ))}
    </View>
  );
}

/** The requests that wait for somebody else's answer. */
export function SentRequests({ requests, types }: Requests) {
  const card = useCardStyles();
  const styles = useRequestCardStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const isRoomy = useWindowDimensions().height >= ROOMY;
  const [isOpen, setOpen] = useState(isRoomy);
  if (requests.length === 0) return null;
  return (
    <View style={[card.surface, styles.card]}>
      <View role="heading" aria-level={2}>
        <Pressable
          onPress={() => setOpen(!isOpen)}
          role="button"
          aria-expanded={isOpen}
          style={({ pressed }) => [styles.header, styles.fold, pressed && styles.pressed]}
        >
          <Text style={[styles.title, styles.wide]}>{t('screens.contacts.sentTitle')}</Text>
          {!isOpen && (
            <View style={styles.faces} aria-hidden>
              {requests.slice(0, MOST_FACES).map((request) => (
                <Avatar key={request.id_utilisateur} photo={photoOf(request)} size={24} />
              ))}
            </View>
          )}
          <Icon
            name={isOpen ? 'chevron-up' : 'chevron-down'}
            size={18}
            color={theme.colors.textSecondary}
          />
        </Pressable>
      </View>
      {isOpen &&
        requests.map((request) => (
          <RequestRow key={request.id_utilisateur} request={request} types={types} />
        ))}
    </View>
  );
}

type RowProps = {
  request: ContactRequest;
  types: readonly CircleType[];
  action?: ReactNode;
};

function RequestRow({ request, types, action }: RowProps) {
  const styles = useRequestCardStyles();
  const { t } = useI18n();
  const colors = useCircleColors();
  const circle = request.id_type_cercle;
  return (
    <ListRow
      picture={<Avatar photo={photoOf(request)} size={40} />}
      title={request.pseudo_utilisateur}
      action={action}
    >
      {!!circle && (
        <Text style={[styles.circle, { color: colorOfCircle(colors, circle) }]}>
          {getTypeLabel(t, types, circle)}
        </Text>
      )}
    </ListRow>
  );
}

const createRequestCardStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: { marginBottom: spacing.sm, paddingHorizontal: spacing.md },
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingTop: spacing.sm },
    fold: { minHeight: 44, paddingTop: 0 },
    title: {
      flexShrink: 1,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
    },
    wide: { flex: 1 },
    faces: { flexDirection: 'row', gap: spacing.xs },
    circle: { fontSize: fontSize.sm, lineHeight: 16, fontWeight: fontWeight.semibold },
    pressed: { opacity: 0.75 },
  });

const useRequestCardStyles = makeStyles(createRequestCardStyles);
