import { StyleSheet } from 'react-native';
import { makeStyles, type Theme } from '../../ui/theme';
import { readableOn } from '../../ui/theme/readableOn';

/** A bubble's corner; the one that points at its sender is nearly sharp. */
const CORNER = 18;
const SHARP = 4;
const WIDEST_BUBBLE = 520;
/** The field grows up to this many whole lines. */
const LINES = 4;
const LINE = 20;

export const createThreadStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
  shadows,
  isDark,
}: Theme) => {
  const onAccent = readableOn(colors.ownBubble);
  const accentLine = { borderTopWidth: 1, borderTopColor: colors.primaryAlpha(0.2) };
  const besideTime = {
    flexShrink: 1,
    // Browsers else make room for the longest word, however long an address is.
    minWidth: 0,
    // The time stands beside a short text, and below at the right when there is no room.
    marginRight: 'auto',
  } as const;
  return StyleSheet.create({
    container: { flex: 1, backgroundColor: colors.bgDark },
    content: { flex: 1 },

    directHeader: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 56,
      paddingHorizontal: spacing.xs,
      borderBottomWidth: 1,
      borderBottomColor: colors.primary,
      backgroundColor: colors.bgHeader,
    },
    directHeaderCenter: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    directHeaderAvatar: {
      width: 36,
      height: 36,
      borderRadius: 18,
      borderWidth: 2,
      borderColor: colors.primary,
    },
    directHeaderAvatarPlaceholder: {
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.bgDark,
    },
    directHeaderTitle: {
      flexShrink: 1,
      maxWidth: 150,
      color: colors.text,
      fontSize: 17,
      fontWeight: fontWeight.bold,
    },
    directHeaderBtn: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.6 },

    /** Phones draw the list upside down: its top is the newest end. */
    messagesTurned: {
      paddingHorizontal: spacing.md,
      paddingTop: spacing.lg,
      paddingBottom: 3 * spacing.xxl,
    },
    older: { height: 64, alignItems: 'center', justifyContent: 'center' },
    dateSeparator: {
      alignSelf: 'center',
      marginTop: spacing.lg,
      marginBottom: spacing.sm,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderRadius: borderRadius.full,
      backgroundColor: colors.bgCard,
      ...shadows.sm,
    },
    dateSeparatorText: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      fontWeight: fontWeight.medium,
    },

    messageContainer: {
      maxWidth: '80%',
      flexDirection: 'row',
      alignItems: 'flex-end',
      gap: spacing.sm,
      paddingTop: spacing.sm,
    },
    face: { width: 28 },
    messageContainerMine: { alignSelf: 'flex-end' },
    messageContainerTheirs: { alignSelf: 'flex-start' },

    messageBubble: {
      flexShrink: 1,
      maxWidth: WIDEST_BUBBLE,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'flex-end',
      justifyContent: 'flex-end',
      columnGap: spacing.sm,
      paddingHorizontal: spacing.md,
      paddingVertical: 7,
      borderRadius: CORNER,
    },
    bubbleMine: {
      borderBottomRightRadius: SHARP,
      backgroundColor: colors.ownBubble,
    },
    bubbleTheirs: {
      borderBottomLeftRadius: SHARP,
      backgroundColor: isDark ? colors.bgInput : colors.surface,
    },
    /** The time stands below everything that isn't a text. */
    bubbleOfMedia: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch' },
    /** The kit's photo and voice bubbles and the invitation card bring a frame of their own. */
    bubbleBare: { paddingHorizontal: 4, paddingVertical: 4, backgroundColor: 'transparent' },
    inviteRow: { maxWidth: '95%' },
    bubbleWaiting: { opacity: 0.65 },
    bubblePressed: { opacity: 0.85 },

    messageText: { ...besideTime, fontSize: fontSize.base, lineHeight: 20 },
    messageEmojis: besideTime,
    /** Below the bubble, not the avatar. */
    reactionsTheirs: { marginLeft: 28 + spacing.sm },
    messageTextMine: { color: onAccent },
    messageTextTheirs: { color: colors.text },
    link: { textDecorationLine: 'underline', color: colors.primary },
    /** In the colour of the text: no other one can be read on every theme's accent. */
    linkMine: { color: onAccent },
    messageFooter: {
      flexGrow: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 3,
    },
    messageTime: { fontSize: 11, lineHeight: 16 },
    messageTimeMine: { color: onAccent },
    messageTimeTheirs: { color: colors.textMuted },

    emptyContainer: { flex: 1, overflow: 'hidden' },

    newMessagesButton: {
      position: 'absolute',
      right: spacing.lg,
      bottom: spacing.lg,
      minWidth: 52,
      height: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: 'rgba(255, 255, 255, 0.32)',
      backgroundColor: 'rgba(8, 10, 16, 0.88)',
      ...shadows.md,
    },

    newMessagesText: { color: '#fff', fontSize: fontSize.md, fontWeight: fontWeight.semibold },

    inputContainer: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
      backgroundColor: colors.bgCard,
      ...accentLine,
    },
    composerButton: { height: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    /** Holds the text's frame and its edges: a field scrolls through its own, and slices letters. */
    inputField: {
      flex: 1,
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      paddingVertical: 10,
      borderRadius: 22,
      backgroundColor: colors.bgInput,
    },
    textInput: {
      padding: 0,
      maxHeight: LINES * LINE,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: LINE,
      backgroundColor: 'transparent',
      // Browsers draw their own ring whatever its width, unless it has a style.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },

    inputMenu: {
      position: 'absolute',
      left: spacing.md,
      bottom: '100%',
      marginBottom: spacing.sm,
      maxWidth: '100%',
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: spacing.sm,
      padding: spacing.sm,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgCard,
      ...shadows.md,
    },

    sendingIndicator: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.sm,
      backgroundColor: colors.bgCard,
      ...accentLine,
    },
    sendingText: { flexShrink: 1, color: colors.textMuted, fontSize: fontSize.md },
  });
};

export const useThreadStyles = makeStyles(createThreadStyles);
