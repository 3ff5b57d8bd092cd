import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme } from '../../ui/theme';

/** Says at a form's top what it makes. */
export function InfoCard({ icon, text }: { icon: IconName; text: string }) {
  const styles = useInfoCardStyles();
  return (
    <Card>
      <View style={styles.line}>
        <View style={styles.disc}>
          <Icon name={icon} size={20} style={styles.glyph} />
        </View>
        <Text style={styles.text}>{text}</Text>
      </View>
    </Card>
  );
}

const createInfoCardStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    disc: {
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.12),
    },
    glyph: { color: colors.primary },
    text: { flex: 1, color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
  });

const useInfoCardStyles = makeStyles(createInfoCardStyles);
