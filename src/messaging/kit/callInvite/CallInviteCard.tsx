import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';

type Labels = Record<'title' | 'subtitle' | 'join' | 'endedTitle' | 'endedSubtitle', string>;
type Colors = Partial<
  Record<'primary' | 'text' | 'textSecondary' | 'textMuted' | 'bgDark', string>
>;

type Props = {
  roomType: string;
  onJoin: () => void;
  busy: boolean;
  ended: boolean;
  labels: Labels;
  colors?: Colors;
};

/** A tint of a six-digit colour; any other form stays as it is. */
const withAlpha = (color: string, alpha: string) =>
  /^#[0-9a-f]{6}$/i.test(color) ? `${color}${alpha}` : color;

/** Stands in the place of a message that invites into a call room. */
export function CallInviteCard({ roomType, onJoin, busy, ended, labels, colors = {} }: Props) {
  const {
    primary = '#f4c76a',
    text = '#fff',
    bgDark = '#0b1220',
    textMuted,
    textSecondary,
  } = colors;
  const secondary = textSecondary ?? textMuted ?? 'rgba(255,255,255,0.6)';
  const muted = textMuted ?? textSecondary ?? 'rgba(255,255,255,0.45)';
  const tone = ended ? muted : primary;
  const title = ended ? labels.endedTitle || labels.title : labels.title;
  const subtitle = ended ? labels.endedSubtitle : labels.subtitle;
  const icon = ended ? 'call-outline' : roomType === 'audio' ? 'call' : 'videocam';
  return (
    <View style={[styles.ground, { backgroundColor: bgDark }]}>
      <View
        style={[
          styles.card,
          {
            backgroundColor: withAlpha(tone, '14'),
            borderColor: withAlpha(tone, ended ? '44' : '55'),
          },
        ]}
      >
        <View style={styles.row}>
          <View style={[styles.badge, { backgroundColor: withAlpha(tone, ended ? '22' : '26') }]}>
            <Icon name={icon} size={20} color={tone} />
          </View>
          <View style={styles.texts}>
            <Text style={[styles.title, { color: ended ? secondary : text }]} numberOfLines={1}>
              {title}
            </Text>
            {!!subtitle && (
              <Text
                style={[styles.subtitle, { color: ended ? muted : secondary }]}
                numberOfLines={2}
              >
                {subtitle}
              </Text>
            )}
          </View>
        </View>
        {!ended && (
          <Pressable
            onPress={onJoin}
            disabled={busy}
            role="button"
            aria-label={labels.join}
            aria-disabled={busy}
            style={({ pressed }) => [
              styles.join,
              { backgroundColor: primary, opacity: busy ? 0.6 : pressed ? 0.85 : 1 },
            ]}
          >
            <Icon name="enter-outline" size={18} color={bgDark} />
            <Text style={[styles.joinLabel, { color: bgDark }]}>{labels.join}</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The tints need a ground of their own: the sender's bubble has the accent's colour.
  ground: { borderRadius: 16 },
  card: { minWidth: 220, gap: 12, padding: 12, borderRadius: 16, borderWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flexShrink: 1, gap: 2 },
  title: { fontSize: 15, fontWeight: '700' },
  subtitle: { fontSize: 13, lineHeight: 18 },
  join: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 22,
  },
  joinLabel: { fontSize: 15, fontWeight: '700' },
});
