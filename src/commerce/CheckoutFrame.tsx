import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../i18n';
import { onBackAction } from '../platform/backAction';
import { AppBackground } from '../ui/AppBackground';
import { Button } from '../ui/Button';
import { ContentState } from '../ui/loading/ContentState';
import { Page } from '../ui/page/Page';
import { makeStyles, type Theme } from '../ui/theme';
import { CheckoutPage } from '../ui/web/CheckoutPage';
import type { CheckoutMessage } from '../ui/web/checkoutMessage';
import { CheckoutEnd } from './CheckoutEnd';
import type { CheckoutState } from './useCheckout';

type Props<Result> = {
  title: string;
  state: CheckoutState<Result>;
  onMessage: (message: CheckoutMessage) => void;
  /** What the buyer is asked before the order. */
  gate?: ReactNode;
  success: (result: Result) => { title: string; text?: string; details?: ReactNode };
};

/** A payment from its first question to its end, whatever is paid. */
export function CheckoutFrame<Result>({ title, state, onMessage, gate, success }: Props<Result>) {
  const styles = useCheckoutFrameStyles();
  const { t } = useI18n();
  const navigation = useNavigation();
  const isProcessing = state.at === 'processing';
  // Money is on its way: whoever left now wouldn't hear how it ended.
  useEffect(() => (isProcessing ? onBackAction(() => true) : undefined), [isProcessing]);

  const leave = () => navigation.goBack();
  const bar = {
    title,
    leftOverride: { icon: 'close', label: t('screens.paypalPayment.close'), onPress: leave },
    end: null,
  } as const;

  switch (state.at) {
    case 'gate':
      return gate;
    case 'loading':
      return (
        <Page {...bar} isList>
          <ContentState state="loading" title={t('screens.paypalPayment.preparing')} />
        </Page>
      );
    case 'ready':
      return (
        <Page {...bar} isList>
          {state.isTest && (
            <Text style={styles.mode}>{t('screens.paypalPayment.modeSandbox')}</Text>
          )}
          <View style={styles.panel}>
            <CheckoutPage
              address={state.address}
              title={title}
              onMessage={onMessage}
              cancelPath="/payment/cancel"
            />
          </View>
        </Page>
      );
    case 'processing':
      return (
        <AppBackground>
          <ContentState
            state="loading"
            title={`${t('screens.paypalPayment.processing')}\n${t('screens.paypalPayment.doNotClose')}`}
          />
        </AppBackground>
      );
    case 'success': {
      const { details, ...texts } = success(state.result);
      return (
        <Page {...bar} foot={<Button title={t('screens.paypalPayment.done')} onPress={leave} />}>
          <CheckoutEnd kind="success" {...texts}>
            {details}
          </CheckoutEnd>
        </Page>
      );
    }
    case 'error':
      return (
        <Page
          {...bar}
          foot={
            <>
              {state.retry && (
                <Button title={t('common.labels.tryAgain')} icon="refresh" onPress={state.retry} />
              )}
              <Button
                title={t('screens.paypalPayment.close')}
                kind={state.retry ? 'quiet' : 'danger'}
                onPress={leave}
              />
            </>
          }
        >
          <CheckoutEnd kind="error" title={t('screens.paypalPayment.failed')} text={state.text} />
        </Page>
      );
    case 'cancelled':
      return (
        <Page {...bar} foot={<Button title={t('screens.paypalPayment.goBack')} onPress={leave} />}>
          <CheckoutEnd
            kind="cancelled"
            title={t('screens.paypalPayment.cancelled')}
            text={t('screens.paypalPayment.cancelledDesc')}
          />
        </Page>
      );
  }
}

const createCheckoutFrameStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    mode: {
      alignSelf: 'center',
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      textAlign: 'center',
      paddingVertical: 6,
      paddingHorizontal: spacing.md,
      borderRadius: 16,
      borderWidth: 1,
      borderColor: colors.primary,
    },
    panel: { flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' },
  });

const useCheckoutFrameStyles = makeStyles(createCheckoutFrameStyles);
