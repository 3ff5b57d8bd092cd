import { type ComponentRef, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useAuth } from '../../auth/AuthProvider';
import { useI18n } from '../../i18n';
import { ProfileApi } from '../../profile/ProfileApi';
import { ChipRow } from '../../ui/ChipRow';
import { ActionSheet, type SheetAction } from '../../ui/layers/ActionSheet';
import { ContentState } from '../../ui/loading/ContentState';
import { useListLoad } from '../../ui/loading/useListLoad';
import { Page } from '../../ui/page/Page';
import { RoundButton } from '../../ui/RoundButton';
import { parseWalletAccess } from './access';
import { ClosedWallet } from './ClosedWallet';
import { CashbackTab } from './cashback/CashbackTab';
import type { CashbackPart } from './cashback/parts';
import { type Info, InfoSheet } from './InfoSheet';
import { type InvoiceList, InvoicesSheet } from './InvoicesSheet';
import { VayCoinTab } from './VayCoinTab';

type Tab = 'vaycoin' | 'cashback';

/** How long the sign of a pull shows; the tabs load by themselves. */
const PULL_SHOWS = 1000;

/** Coins and cashback, behind the gate of the plan. */
export function WalletScreen() {
  const { t } = useI18n();
  const { user } = useAuth();
  const [tab, setTab] = useState<Tab>('vaycoin');
  const [hasOptions, setOptions] = useState(false);
  const [info, setInfo] = useState<Info | null>(null);
  const [invoices, setInvoices] = useState<InvoiceList | null>(null);
  const [pulls, setPulls] = useState(0);
  const [isRefreshing, setRefreshing] = useState(false);
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const places = useRef<Partial<Record<CashbackPart, number>>>({});
  // Asked again whenever the wallet comes into view: a plan may have begun meanwhile.
  const profile = useListLoad(ProfileApi.getProfile, {
    name: 'plan',
    failedText: t('wallet.common.error'),
  });

  const title = t('wallet.title');
  if (!profile.data && !profile.failure)
    return (
      <Page title={title} end={null} isList>
        <ContentState state="loading" title={t('wallet.common.loading')} />
      </Page>
    );

  // Without an answer the back end's own refusals close what has to be closed.
  const plan = profile.data ? profile.data.subscription : user?.subscription;
  const ownName = user?.pseudo || user?.pseudo_utilisateur || '';
  const username = (profile.data?.pseudo || ownName).trim();
  if (profile.data && !parseWalletAccess(plan?.wallet_access))
    return (
      <Page title={title} end={null}>
        <ClosedWallet />
      </Page>
    );

  const pull = () => {
    setPulls(pulls + 1);
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), PULL_SHOWS);
  };
  const scrollTo = (part: CashbackPart) => () =>
    scroll.current?.scrollTo({ y: places.current[part] ?? 0 });
  const options: Record<Tab, SheetAction[]> = {
    vaycoin: [
      {
        title: t('wallet.settings.vaycoin.invoiceBuy'),
        icon: 'cart-outline',
        onPress: () => setInvoices('buy'),
      },
      {
        title: t('wallet.settings.vaycoin.invoiceDonation'),
        icon: 'gift-outline',
        onPress: () => setInvoices('donation'),
      },
      {
        title: t('wallet.settings.vaycoin.subscriptionInfo'),
        icon: 'card-outline',
        onPress: () => setInfo('subscription'),
      },
      {
        title: t('wallet.settings.vaycoin.importantInfo'),
        icon: 'information-circle-outline',
        onPress: () => setInfo('important'),
      },
    ],
    cashback: [
      {
        title: t('wallet.settings.cashback.payout'),
        icon: 'cash-outline',
        onPress: scrollTo('payout'),
      },
      {
        title: t('wallet.settings.cashback.referrals'),
        icon: 'people-outline',
        onPress: scrollTo('referrals'),
      },
      {
        title: t('wallet.settings.cashback.sharing'),
        icon: 'share-social-outline',
        onPress: scrollTo('sharing'),
      },
    ],
  };

  const optionsTitle = t(`wallet.settings.${tab}.title`);
  return (
    <Page
      title={title}
      end={
        tab === 'cashback' ? (
          <RoundButton
            icon="settings-outline"
            label={optionsTitle}
            onPress={() => setOptions(true)}
            size={56}
            iconSize={22}
          />
        ) : null
      }
      head={
        <ChipRow
          chips={[
            { value: 'vaycoin', label: t('wallet.tabs.vayCoin'), icon: 'wallet-outline' },
            { value: 'cashback', label: t('wallet.tabs.cashback'), icon: 'gift-outline' },
          ]}
          selected={tab}
          onSelect={(chosen: Tab) => setTab(chosen)}
        />
      }
      scroll={scroll}
      refresh={{ isRefreshing, onRefresh: pull }}
    >
      {tab === 'vaycoin' ? (
        <VayCoinTab pulls={pulls} onOpenOptions={() => setOptions(true)} username={username} />
      ) : (
        <CashbackTab
          pulls={pulls}
          onPlace={(part, top) => {
            places.current[part] = top;
          }}
        />
      )}
      <ActionSheet
        visible={hasOptions}
        onClose={() => setOptions(false)}
        title={optionsTitle}
        actions={options[tab]}
      />
      <InfoSheet info={info} onClose={() => setInfo(null)} plan={plan} />
      <InvoicesSheet list={invoices} onClose={() => setInvoices(null)} />
    </Page>
  );
}
