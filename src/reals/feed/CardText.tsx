import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { makeStyles, type Theme } from '../../ui/theme';
import { stripHtmlTags } from '../realTexts';
import type { Real } from '../records';
import { useFeed } from './feed';
import { ShortText } from './ShortText';

/** Likes, title, the beginning of the description, and the way to the comments. */
export function CardText({ real }: { real: Real }) {
  const styles = useCardTextStyles();
  const { t } = useI18n();
  const { panels } = useFeed();
  const { id_real, titre_real, description_real, categorie_real } = real;
  const { likes_count: likes, comments_count: count } = real;
  const description = stripHtmlTags(description_real);
  return (
    <View style={styles.texts}>
      {likes > 0 && (
        <Text style={styles.likes}>{`${likes} ${likes === 1 ? 'like' : 'likes'}`}</Text>
      )}
      {!!titre_real && (
        <Text style={styles.title}>
          <Text style={styles.author}>{real.author_name}</Text>
          {`\u00a0 ${titre_real}`}
        </Text>
      )}
      {!!description && (
        <ShortText
          name={`real ${id_real}`}
          text={description}
          style={styles.description}
          onMore={() => panels.set({ reader: { title: titre_real, text: description } })}
        />
      )}
      {(!!categorie_real || count > 0) && (
        <View style={styles.last}>
          {!!categorie_real && (
            <View style={styles.badge}>
              <Text style={styles.category}>{`#${categorie_real}`}</Text>
            </View>
          )}
          {count > 0 && (
            <Pressable
              onPress={() => panels.set({ comments: id_real })}
              role="button"
              style={({ pressed }) => [styles.comments, pressed && styles.pressed]}
            >
              <Text style={styles.commentsText}>
                {t('screens.reals.actions.viewComments', { count })}
              </Text>
            </Pressable>
          )}
        </View>
      )}
    </View>
  );
}

const createCardTextStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    texts: { paddingHorizontal: spacing.lg, gap: spacing.xs },
    likes: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
    },
    title: { color: colors.text, fontSize: fontSize.base, lineHeight: 22 },
    author: { fontWeight: fontWeight.semibold },
    description: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    last: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: spacing.md,
      marginTop: spacing.xs,
    },
    badge: {
      height: 28,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: 14,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    category: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
    },
    comments: { minHeight: 44, justifyContent: 'center' },
    commentsText: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    pressed: { opacity: 0.6 },
  });

const useCardTextStyles = makeStyles(createCardTextStyles);
