import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../i18n';
import { TextField } from '../ui/TextField';
import { makeStyles, type Theme } from '../ui/theme';

export const BIO_LENGTH = 200;
const NEARLY_FULL = 20;

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  autoFocus?: boolean;
  ref?: React.ComponentProps<typeof TextField>['ref'];
};

/** What one says about oneself, with the room that is left for it. */
export function BioField({ value, ...field }: Props) {
  const styles = useBioFieldStyles();
  const { t } = useI18n();
  const left = BIO_LENGTH - value.length;
  return (
    <View>
      <TextField
        {...field}
        label={t('screens.editProfile.bio')}
        placeholder={t('screens.editProfile.bioPlaceholder')}
        value={value}
        maxLength={BIO_LENGTH}
        multiline
      />
      <Text style={[styles.count, left <= NEARLY_FULL && styles.short, left <= 0 && styles.full]}>
        {t('screens.editProfile.bioCounter', { current: value.length, max: BIO_LENGTH })}
      </Text>
    </View>
  );
}

const createBioFieldStyles = ({ isDark, colors, fontSize }: Theme) =>
  StyleSheet.create({
    count: {
      marginTop: 6,
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      textAlign: 'right',
      fontVariant: ['tabular-nums'],
    },
    short: { color: isDark ? colors.warning : colors.warningDark },
    full: { color: isDark ? colors.errorLight : colors.errorDark },
  });

const useBioFieldStyles = makeStyles(createBioFieldStyles);
