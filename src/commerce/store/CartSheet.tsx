import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CoinInvoice, CoinTransaction } from '../../server/contracts/coins.ts';
import { formatDay, readTime } from '../../ui/format/dates';
import { Icon } from '../../ui/icons/Icon';
import { Sheet } from '../../ui/layers/Sheet';
import { useListLoad } from '../../ui/loading/useListLoad';
import { ListRow } from '../../ui/rows/ListRow';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import type { PdfOnServer } from '../../ui/web/RemotePdf';
import { RemotePdf } from '../../ui/web/RemotePdf';
import { invoicePdf } from '../invoicePdf';
import { VayCoinApi } from '../VayCoinApi';
import { WalletFailure } from '../WalletFailure';
import { inCoins } from './products';

type Props = { visible: boolean; onClose: () => void };

const LATEST = 100;

/** What was bought in the shop, and the invoices of what was paid for in euros. */
export function CartSheet({ visible, onClose }: Props) {
  const { t } = useI18n();
  const [pdf, setPdf] = useState<PdfOnServer | null>(null);
  return (
    <>
      <Sheet visible={visible} onClose={onClose} title={t('screens.store.cart.title')} isTall>
        <Purchases onOpen={setPdf} />
      </Sheet>
      <RemotePdf pdf={pdf} onClose={() => setPdf(null)} />
    </>
  );
}

const loadPurchases = async () => {
  const [{ transactions }, { buy }] = await Promise.all([
    VayCoinApi.getTransactions(1, LATEST),
    VayCoinApi.getInvoices(),
  ]);
  return { bought: transactions.filter(({ type }) => type === 'store'), invoices: buy };
};

function Purchases({ onOpen }: { onOpen: (pdf: PdfOnServer) => void }) {
  const { t } = useI18n();
  const { data, failure } = useListLoad(loadPurchases, {
    name: 'purchases',
    failedText: t('wallet.common.error'),
  });
  const bought = ({ id, contact, date, amount }: CoinTransaction) => {
    const time = readTime(date);
    return (
      <ListRow
        key={id}
        title={contact?.name ?? ''}
        subtitle={time === null ? '' : formatDay(time)}
        fact={inCoins(amount, 1)}
      />
    );
  };
  const invoice = (record: CoinInvoice) => {
    const file = invoicePdf(record, t('wallet.invoices.pdfTitle'));
    return (
      <ListRow
        key={record.id}
        title={record.label}
        subtitle={record.date}
        onPress={file ? () => onOpen(file) : undefined}
        opens={!!file}
      />
    );
  };
  return (
    <ScrollView>
      <WalletFailure failure={failure} />
      <Section
        title={t('screens.store.cart.history')}
        emptyText={data && t('screens.store.cart.noPurchases')}
      >
        {data?.bought.map(bought)}
      </Section>
      <Section
        title={t('screens.store.cart.invoices')}
        emptyText={data && t('screens.store.cart.noInvoices')}
      >
        {data?.invoices.map(invoice)}
      </Section>
    </ScrollView>
  );
}

type SectionProps = { title: string; emptyText?: string; children?: React.ReactNode[] };

function Section({ title, emptyText, children }: SectionProps) {
  const styles = useCartStyles();
  const { colors } = useTheme().theme;
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.section}>
      <Pressable
        onPress={() => setOpen(!isOpen)}
        role="button"
        aria-expanded={isOpen}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <Text style={styles.title}>{title}</Text>
        <Icon
          name={isOpen ? 'chevron-up' : 'chevron-down'}
          size={20}
          color={colors.textSecondary}
        />
      </Pressable>
      {isOpen && (
        <View style={styles.rows}>
          {children?.length ? children : <Text style={styles.empty}>{emptyText}</Text>}
        </View>
      )}
    </View>
  );
}

const createCartStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    section: { borderTopWidth: 1, borderTopColor: colors.hairline },
    head: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    pressed: { opacity: 0.75 },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    rows: { minHeight: 80, paddingBottom: spacing.md },
    empty: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
  });

const useCartStyles = makeStyles(createCartStyles);
