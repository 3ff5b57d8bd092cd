import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../i18n';
import { getPhotoUrl } from '../platform/mediaAddress';
import type { CircleType, ContactRequest } from '../server/contracts/contacts';
import { CountBadge } from '../ui/CountBadge';
import { Icon } from '../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../ui/theme';
import { colorOfCircle, getTypeLabel, useCircleColors } from './circles';
import { PersonRow } from './PersonRow';

export type RequestAnswer = 'accept' | 'reject';

type Props = {
  title: string;
  requests: readonly ContactRequest[];
  types: readonly CircleType[];
  /** For received requests, which can be answered. */
  onAnswer?: (answer: RequestAnswer, request: ContactRequest) => void;
  /** The person whose request is being answered. */
  answering?: number | null;
};

/** The requests that wait for an answer, one's own or the others'. */
export function RequestCard({ title, requests, types, onAnswer, answering }: Props) {
  const styles = useRequestCardStyles();
  const { t } = useI18n();
  const colors = useCircleColors();
  if (requests.length === 0) return null;
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.title} role="heading">
          {title}
        </Text>
        {onAnswer && <CountBadge count={requests.length} />}
      </View>
      {requests.map((request) => {
        const { id_utilisateur: id, id_type_cercle: circle } = request;
        return (
          <PersonRow
            key={id}
            photo={getPhotoUrl(request.profile_photo_url, request.profilePhoto)}
            photoSize={40}
            name={request.pseudo_utilisateur}
            end={
              onAnswer && (
                <AnswerButtons
                  name={request.pseudo_utilisateur}
                  isBusy={answering === id}
                  onAnswer={(answer) => onAnswer(answer, request)}
                />
              )
            }
          >
            {!!circle && (
              <Text style={[styles.circle, { color: colorOfCircle(colors, circle) }]}>
                {getTypeLabel(t, types, circle)}
              </Text>
            )}
          </PersonRow>
        );
      })}
    </View>
  );
}

type ButtonsProps = { name: string; isBusy: boolean; onAnswer: (answer: RequestAnswer) => void };

function AnswerButtons({ name, isBusy, onAnswer }: ButtonsProps) {
  const styles = useRequestCardStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const buttons = [
    {
      answer: 'accept',
      icon: 'checkmark',
      label: t('common.buttons.approve'),
      color: theme.colors.white,
      style: styles.accept,
    },
    {
      answer: 'reject',
      icon: 'close',
      label: t('common.buttons.reject'),
      color: theme.colors.textMuted,
      style: styles.reject,
    },
  ] as const;
  return (
    <View style={styles.buttons}>
      {buttons.map(({ answer, icon, label, color, style }) => (
        <Pressable
          key={answer}
          onPress={() => onAnswer(answer)}
          disabled={isBusy}
          role="button"
          aria-label={`${label}: ${name}`}
          aria-busy={isBusy}
          hitSlop={2}
          style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
        >
          {isBusy ? (
            <ActivityIndicator size="small" color={color} />
          ) : (
            <Icon name={icon} size={20} color={color} />
          )}
        </Pressable>
      ))}
    </View>
  );
}

const createRequestCardStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
  assets,
}: Theme) =>
  StyleSheet.create({
    card: {
      marginHorizontal: spacing.lg,
      padding: spacing.md,
      gap: spacing.md,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { color: colors.textMuted, fontSize: fontSize.md, fontWeight: fontWeight.semibold },
    circle: { fontSize: fontSize.sm, fontWeight: fontWeight.semibold },
    buttons: { flexDirection: 'row', gap: spacing.sm },
    button: {
      width: 40,
      height: 40,
      borderRadius: 20,
      borderWidth: 1,
      alignItems: 'center',
      justifyContent: 'center',
    },
    accept: {
      backgroundColor: assets.colors.authBorder,
      borderColor: assets.colors.authBorder,
    },
    reject: { backgroundColor: colors.panelSurface, borderColor: colors.borderFocus },
    pressed: { opacity: 0.7 },
  });

const useRequestCardStyles = makeStyles(createRequestCardStyles);
