import { StyleSheet, Text } from 'react-native';
import { useI18n } from '../../../i18n';
import { makeStyles, type Theme } from '../../../ui/theme';
import { type PanelProps, usePanel } from '../usePanel';
import { FullPage } from './FullPage';

/** A long text at a size for reading. */
export function TextReader({ visible, onClose }: PanelProps) {
  const styles = useTextReaderStyles();
  const { t } = useI18n();
  const { title, text } = usePanel('reader') ?? { title: '', text: '' };
  return (
    <FullPage
      visible={visible}
      onClose={onClose}
      title={title || t('screens.reals.reading')}
      foot={{ title: t('screens.reals.doneReading') }}
    >
      {!!title && <Text style={styles.title}>{title}</Text>}
      <Text style={styles.text}>{text}</Text>
    </FullPage>
  );
}

const createTextReaderStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    title: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
    },
    text: { color: colors.textMuted, fontSize: fontSize.lg, lineHeight: 28 },
  });

const useTextReaderStyles = makeStyles(createTextReaderStyles);
