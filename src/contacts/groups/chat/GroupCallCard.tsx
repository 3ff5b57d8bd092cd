import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../../ui/theme';
import { readableOn } from '../../../ui/theme/readableOn';
import type { GroupCallInvite } from './callInvite';
import { joinGroupCall } from './useGroupCall';

/** Stands in the place of a message that invites into a call of the group. */
export function GroupCallCard({ invite, isMine }: { invite: GroupCallInvite; isMine: boolean }) {
  const styles = useGroupCallStyles();
  const { t } = useI18n();
  const isAudio = invite.mode === 'audio';
  const text = isMine ? styles.onAccent : styles.onBubble;
  return (
    <View style={styles.card}>
      <Text style={[styles.title, text]}>{t(`screens.call.${invite.mode}`)}</Text>
      <Text style={[styles.name, text]} numberOfLines={2}>
        {invite.title}
      </Text>
      <Pressable
        onPress={() => joinGroupCall(invite)}
        role="button"
        style={({ pressed }) => [
          styles.join,
          isMine ? styles.joinOwn : styles.joinTheirs,
          pressed && styles.pressed,
        ]}
      >
        <Icon name={isAudio ? 'call' : 'videocam'} size={16} color={text.color} />
        <Text style={[styles.joinTitle, text]}>{t('screens.calendar.appointments.join')}</Text>
      </Pressable>
    </View>
  );
}

const createGroupCallStyles = ({ colors, fontSize, fontWeight, borderRadius }: Theme) => {
  const onAccent = readableOn(colors.ownBubble);
  return StyleSheet.create({
    card: { minWidth: 180, gap: 4, paddingVertical: 4 },
    onAccent: { color: onAccent },
    onBubble: { color: colors.text },
    title: { fontSize: fontSize.base, lineHeight: 20, fontWeight: fontWeight.bold },
    name: { fontSize: fontSize.md, lineHeight: 19 },
    join: {
      alignSelf: 'flex-start',
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      marginTop: 4,
      paddingHorizontal: 16,
      borderRadius: borderRadius.full,
      borderWidth: 1,
    },
    joinOwn: { borderColor: onAccent },
    joinTheirs: {
      borderColor: colors.primaryAlpha(0.35),
      backgroundColor: colors.primaryAlpha(0.12),
    },
    joinTitle: { fontSize: fontSize.md, fontWeight: fontWeight.semibold },
    pressed: { opacity: 0.75 },
  });
};

const useGroupCallStyles = makeStyles(createGroupCallStyles);
