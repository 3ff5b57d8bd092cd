import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import { AppBackground } from '../../ui/AppBackground';
import { Layer } from '../../ui/layers/Layer';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme } from '../../ui/theme';

type Props = PropsWithChildren<{
  visible: boolean;
  onClose: () => void;
  title: string;
  /** At the end of the head. */
  end?: ReactNode;
}>;

/** A page of its own above the agenda, which stays as it was underneath. */
export function FullLayer({ visible, onClose, title, end, children }: Props) {
  return (
    <Layer visible={visible} onClose={onClose} label={title} animation="slide">
      <Frame onClose={onClose} title={title} end={end}>
        {children}
      </Frame>
    </Layer>
  );
}

function Frame({ onClose, title, end, children }: Omit<Props, 'visible'>) {
  const styles = useFullLayerStyles();
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <AppBackground>
      <KeyboardRoom isInLayer style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.head}>
          <RoundButton icon="arrow-back" label={t('common.labels.back')} onPress={onClose} />
          <Text style={styles.title} numberOfLines={1} role="heading">
            {title}
          </Text>
          <View style={styles.end}>{end}</View>
        </View>
        {children}
      </KeyboardRoom>
    </AppBackground>
  );
}

const createFullLayerStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' },
    head: {
      minHeight: 60,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.md,
    },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    end: { minWidth: 44, alignItems: 'flex-end' },
  });

const useFullLayerStyles = makeStyles(createFullLayerStyles);
