import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../../i18n';
import { Button, type ButtonProps } from '../../../ui/Button';
import { Layer } from '../../../ui/layers/Layer';
import { RoundButton } from '../../../ui/RoundButton';
import { makeStyles, type Theme } from '../../../ui/theme';

type Props = {
  visible: boolean;
  onClose: () => void;
  title: string;
  /** The button at the lower edge, which closes the page too. */
  foot: Pick<ButtonProps, 'title' | 'icon' | 'kind'>;
  children: ReactNode;
};

/** Something to read over the whole screen. */
export function FullPage(props: Props) {
  const { visible, onClose, title } = props;
  return (
    <Layer visible={visible} onClose={onClose} label={title} animation="slide">
      <Content {...props} />
    </Layer>
  );
}

function Content({ onClose, title, foot, children }: Props) {
  const styles = useFullPageStyles();
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.head}>
        <RoundButton icon="close" label={t('common.close')} onPress={onClose} />
        <Text style={styles.title} numberOfLines={1} role="heading">
          {title}
        </Text>
        <View style={styles.end} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + 16 }]}>
        <Button {...foot} onPress={onClose} />
      </View>
    </View>
  );
}

const createFullPageStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.bgDark },
    head: {
      height: 68,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
      borderBottomWidth: 1,
      borderBottomColor: colors.borderLight,
    },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    end: { width: 44 },
    content: {
      width: '100%',
      maxWidth: 640,
      alignSelf: 'center',
      padding: spacing.lg,
      gap: spacing.md,
    },
    foot: {
      width: '100%',
      maxWidth: 640,
      alignSelf: 'center',
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.md,
      borderTopWidth: 1,
      borderTopColor: colors.borderLight,
    },
  });

const useFullPageStyles = makeStyles(createFullPageStyles);
