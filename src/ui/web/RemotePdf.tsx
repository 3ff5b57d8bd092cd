import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import { keepPdf } from '../../platform/keptFiles';
import { PdfPage } from '../../platform/pdfPage';
import { headersFor } from '../../platform/session';
import { ErrorLine } from '../form/ErrorLine';
import { Layer } from '../layers/Layer';
import { ContentState } from '../loading/ContentState';
import { useAction } from '../loading/useAction';
import { RoundButton } from '../RoundButton';
import { makeStyles, type Theme } from '../theme';
import { useLastValue } from '../useLastValue';
import { useHeadersFor } from './useHeadersFor';

export type PdfOnServer = {
  title: string;
  /** Without the token: it travels in a header, and only to the own back end. */
  address: string;
  /** What it is called when it is downloaded; left out where it may only be looked at. */
  fileName?: string;
  /** A folder under Download, where the device has folders. */
  folder?: string;
};

type Props = {
  /** The viewer shows while there is one. */
  pdf: PdfOnServer | null;
  onClose: () => void;
};

/** A PDF of the back end on the whole screen, fetched anew each time, to read and to download. */
export function RemotePdf({ pdf, onClose }: Props) {
  const shown = useLastValue(pdf);
  return (
    <Layer visible={!!pdf} onClose={onClose} label={shown?.title} animation="slide">
      {shown && <Viewer key={shown.address} pdf={shown} onClose={onClose} />}
    </Layer>
  );
}

function Viewer({ pdf, onClose }: { pdf: PdfOnServer; onClose: () => void }) {
  const styles = useRemotePdfStyles();
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  const headers = useHeadersFor(pdf.address);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [isKept, setKept] = useState(false);
  const download = useAction(async () => {
    const { address, folder = '', fileName = 'document.pdf' } = pdf;
    try {
      await keepPdf(address, await headersFor(address), folder, fileName);
    } catch (error) {
      console.error('Failed to download the PDF:', error);
      // Its own text is a server's word, or none.
      throw new Error(t('common.labels.notSaved'));
    }
    setKept(true);
  });

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.bar}>
        <RoundButton
          icon="arrow-back"
          label={t('wallet.pdfViewer.back')}
          onPress={onClose}
          size={56}
          iconSize={22}
        />
        <Text style={styles.title} numberOfLines={1} role="heading">
          {pdf.title}
        </Text>
        {pdf.fileName ? (
          <RoundButton
            icon="download-outline"
            label={t('wallet.pdfViewer.download')}
            onPress={() => download.run()}
            size={56}
            iconSize={22}
            disabled={download.isBusy}
            busy={download.isBusy}
          />
        ) : (
          <View style={styles.spacer} />
        )}
      </View>
      <View style={styles.note}>
        <ErrorLine text={download.error} />
        <Text style={styles.kept} role="status">
          {isKept && !download.error ? t('common.labels.savedToDownloads') : ''}
        </Text>
      </View>
      {state === 'failed' ? (
        <ContentState
          state="failed"
          icon="document-text-outline"
          title={t('wallet.pdfViewer.previewUnavailable')}
          action={{
            title: t('common.labels.tryAgain'),
            icon: 'refresh',
            onPress: () => setState('loading'),
          }}
        />
      ) : (
        <View style={styles.paper}>
          {headers && (
            <PdfPage
              address={pdf.address}
              headers={headers}
              onLoaded={() => setState('shown')}
              onFailed={() => setState('failed')}
            />
          )}
          {state === 'loading' && (
            <View style={styles.cover}>
              <ContentState state="loading" title={t('wallet.pdfViewer.loading')} />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const createRemotePdfStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.bgDark },
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      paddingTop: spacing.sm,
      paddingBottom: spacing.xs,
    },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 21,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    spacer: { width: 56 },
    note: { paddingHorizontal: spacing.lg },
    kept: { color: colors.textMuted, fontSize: fontSize.md, textAlign: 'center' },
    paper: { flex: 1, marginTop: spacing.sm },
    cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  });

const useRemotePdfStyles = makeStyles(createRemotePdfStyles);
