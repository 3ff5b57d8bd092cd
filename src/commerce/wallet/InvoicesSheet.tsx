import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CoinInvoice } from '../../server/contracts/coins.ts';
import { Button } from '../../ui/Button';
import { COIN_DECIMALS, formatUnits, toUnits } from '../../ui/format/money';
import { Sheet } from '../../ui/layers/Sheet';
import { ContentState } from '../../ui/loading/ContentState';
import { useListLoad } from '../../ui/loading/useListLoad';
import { Segments } from '../../ui/Segments';
import { makeStyles, type Theme } from '../../ui/theme';
import { type PdfOnServer, RemotePdf } from '../../ui/web/RemotePdf';
import { invoicePdf } from '../invoicePdf';
import { VayCoinApi } from '../VayCoinApi';
import { WalletFailure } from '../WalletFailure';

export type InvoiceList = 'buy' | 'donation';

type Props = {
  /** Which invoices to begin with; nothing closes the sheet. */
  list: InvoiceList | null;
  onClose: () => void;
};

/** The invoices of purchases and the receipts of presents, each with its PDF. */
export function InvoicesSheet({ list, onClose }: Props) {
  const { t } = useI18n();
  const [pdf, setPdf] = useState<PdfOnServer | null>(null);
  return (
    <>
      <Sheet visible={!!list} onClose={onClose} title={t('wallet.invoices.title')} isTall>
        <Invoices first={list ?? 'buy'} onOpen={setPdf} />
      </Sheet>
      <RemotePdf pdf={pdf} onClose={() => setPdf(null)} />
    </>
  );
}

type InvoicesProps = { first: InvoiceList; onOpen: (pdf: PdfOnServer) => void };

function Invoices({ first, onOpen }: InvoicesProps) {
  const styles = useInvoicesSheetStyles();
  const { t } = useI18n();
  const [list, setList] = useState(first);
  const [side, setSide] = useState<'sent' | 'received'>('sent');
  const { data, failure, reload } = useListLoad(VayCoinApi.getInvoices, {
    name: 'invoices',
    failedText: t('wallet.common.error'),
  });

  const content = () => {
    if (failure) return <WalletFailure failure={failure} onRetry={() => void reload()} />;
    if (!data) return <ContentState state="loading" title={t('wallet.invoices.loading')} />;
    const shown = list === 'buy' ? data.buy : data.donation[side];
    const emptyText =
      list === 'buy'
        ? 'wallet.invoices.emptyBuy'
        : side === 'sent'
          ? 'wallet.invoices.emptyDonationSent'
          : 'wallet.invoices.emptyDonationReceived';
    if (shown.length === 0)
      return <ContentState state="empty" icon="document-text-outline" title={t(emptyText)} />;
    return (
      <FlashList
        data={shown}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <InvoiceRow invoice={item} onOpen={onOpen} />}
      />
    );
  };
  return (
    <>
      <View style={styles.choices}>
        <Segments
          segments={[
            { value: 'buy', label: t('wallet.invoices.buyTab') },
            { value: 'donation', label: t('wallet.invoices.donationTab') },
          ]}
          selected={list}
          onSelect={setList}
        />
        {list === 'donation' && (
          <Segments
            segments={[
              { value: 'sent', label: t('wallet.invoices.sentTab') },
              { value: 'received', label: t('wallet.invoices.receivedTab') },
            ]}
            selected={side}
            onSelect={setSide}
          />
        )}
      </View>
      {content()}
    </>
  );
}

type RowProps = { invoice: CoinInvoice; onOpen: (pdf: PdfOnServer) => void };

function InvoiceRow({ invoice, onOpen }: RowProps) {
  const styles = useInvoicesSheetStyles();
  const { t } = useI18n();
  const { label, date, amount, direction } = invoice;
  const pdf = invoicePdf(invoice, t('wallet.invoices.pdfTitle'));
  const isIncoming = direction === 'in';
  const units = toUnits(amount, COIN_DECIMALS);
  const digits = units !== null && formatUnits(units, COIN_DECIMALS, { thousands: '' });
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.date}>{date || '—'}</Text>
        <Text style={[styles.amount, isIncoming ? styles.in : styles.out]}>
          {digits ? `${isIncoming ? '+' : '-'} ${digits} Ʋ` : '—'}
        </Text>
      </View>
      <Button
        title={t('wallet.invoices.pdfButton')}
        label={`${t('wallet.invoices.pdfButton')}: ${label}`}
        icon="document-text-outline"
        kind="quiet"
        isSmall
        disabled={!pdf}
        onPress={() => pdf && onOpen(pdf)}
      />
    </View>
  );
}

const createInvoicesSheetStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    choices: { gap: spacing.sm, paddingBottom: spacing.md },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.md,
      borderTopWidth: 1,
      borderTopColor: colors.hairline,
    },
    texts: { flex: 1, minWidth: 0, gap: 2 },
    label: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    date: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 19 },
    amount: {
      fontSize: fontSize.md,
      lineHeight: 19,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    in: { color: isDark ? colors.success : colors.successDark },
    out: { color: isDark ? colors.errorLight : colors.errorDark },
  });

const useInvoicesSheetStyles = makeStyles(createInvoicesSheetStyles);
