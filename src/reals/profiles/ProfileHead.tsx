import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { getPhotoUrl } from '../../platform/mediaAddress';
import { Avatar } from '../../ui/Avatar';
import { Icon } from '../../ui/icons/Icon';
import { LineCount } from '../../ui/LineCount';
import { PreferenceRing } from '../../ui/PreferenceRing';
import { makeStyles, type Theme } from '../../ui/theme';
import type { ShownProfile } from './useUserProfile';

type Props = {
  profile: ShownProfile;
  /** The head may show twice; each ring has a gradient of its own. */
  place: 'main' | 'panel';
  /** Hears how many lines the words take, up to five. */
  onLines?: (lines: number) => void;
};

const MOST_LINES = 5;
/** What the server writes for people without words of their own. */
const NO_BIO = 'add description';

export const bioOf = ({ description }: ShownProfile) =>
  description && description !== NO_BIO ? description : '';

/** Counts, photo, name and words. */
export function ProfileHead({ profile, place, onLines }: Props) {
  const styles = useProfileHeadStyles();
  const { t } = useI18n();
  const { id, pseudo, stats, is_founder, preference_ring_colors = [] } = profile;
  const bio = bioOf(profile);
  const [counted, setCounted] = useState('');
  return (
    <View>
      <View style={styles.row}>
        <Count count={stats.followers} label={t('screens.userProfile.followers')} />
        <View style={styles.photo}>
          <Avatar
            photo={getPhotoUrl(profile.profile_photo_url, profile.profilePhoto)}
            size={PHOTO}
          />
          <PreferenceRing
            id={`prefRing-${id}-${place}`}
            size={RING}
            strokeWidth={4}
            colors={preference_ring_colors}
          />
          {is_founder && (
            <View style={styles.founder}>
              <Icon name="star" size={12} style={styles.star} />
            </View>
          )}
        </View>
        <Count count={stats.following} label={t('screens.userProfile.following')} />
      </View>
      <Text style={styles.name} role="heading">
        <Text style={styles.mark}>¤-</Text>
        {pseudo}
        <Text style={styles.mark}>-¤</Text>
      </Text>
      {!!bio && (
        <View>
          <Text style={styles.bio} numberOfLines={MOST_LINES}>
            {bio}
          </Text>
          {onLines && counted !== bio && (
            <LineCount
              text={bio}
              style={styles.bio}
              onCount={(lines) => {
                setCounted(bio);
                onLines(Math.min(lines, MOST_LINES));
              }}
            />
          )}
        </View>
      )}
    </View>
  );
}

function Count({ count, label }: { count: number; label: string }) {
  const styles = useProfileHeadStyles();
  return (
    <View style={styles.count}>
      <Text style={styles.number}>{count}</Text>
      <Text style={styles.label} numberOfLines={1} adjustsFontSizeToFit>
        {label}
      </Text>
    </View>
  );
}

const RING = 112;
const PHOTO = 100;
/** How far the photo stands out over the card's edge. */
export const PHOTO_RISE = 90;

const createProfileHeadStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', justifyContent: 'space-between' },
    photo: {
      width: RING,
      height: RING,
      marginTop: -PHOTO_RISE + 16,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RING / 2,
      backgroundColor: colors.panelSurface,
    },
    founder: {
      position: 'absolute',
      right: 2,
      bottom: 4,
      width: 26,
      height: 26,
      borderRadius: 13,
      borderWidth: 2,
      borderColor: colors.panelSurface,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primary,
    },
    star: { color: colors.white },
    count: { flex: 1, minWidth: 72, alignItems: 'center', gap: 2, paddingTop: spacing.xs },
    number: {
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    label: { color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 16 },
    name: {
      marginTop: spacing.sm,
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    mark: { color: colors.textSecondary, fontWeight: fontWeight.normal },
    bio: {
      marginTop: spacing.xs,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      textAlign: 'center',
    },
  });

const useProfileHeadStyles = makeStyles(createProfileHeadStyles);
