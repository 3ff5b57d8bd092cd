import { type ReactNode, useRef, useState } from 'react';
import { openPdf } from '../../../platform/pdfView';
import type { Retention } from '../../../server/contracts/retention.ts';
import {
  deleteExportedPdf,
  type ExportedPdfFile,
  exportConversationPdf,
  exportedPdfAddress,
  listExportedPdf,
  nameIn,
} from '../../api/conversationExport';
import { getRetentionMap, type RetentionMap, setRetention } from '../../api/messageRetention';
import { ChatApi } from '../../ChatApi';
import { GroupsApi } from '../../GroupsApi';
import { aggiornaRiga, chatRows, groupRows, type RetentionRow } from './retentionRows';

/** What went wrong last: its text stands under this name in the catalogue. */
type Failure = 'loadError' | 'saveError' | 'exportError' | 'openError' | 'noViewer' | 'deleteError';

type State = {
  progress: 'unloaded' | 'loading' | 'loaded';
  error: Failure | null;
  rows: RetentionRow[];
  expandedKey: string | null;
  savingKey: string | null;
  exportingKey: string | null;
  lastExport: { key: string; path: string } | null;
  pdfFiles: ExportedPdfFile[];
  viewer: { path: string; name: string; page: ReactNode } | null;
};

const START: State = {
  progress: 'unloaded',
  error: null,
  rows: [],
  expandedKey: null,
  savingKey: null,
  exportingKey: null,
  lastExport: null,
  pdfFiles: [],
  viewer: null,
};

const NOTHING_CHOSEN: RetentionMap = { chats: {}, groups: {} };

/** How long messages stay, and the conversations that were kept as PDFs. */
export function useRetention() {
  const [state, setState] = useState(START);
  const { progress, savingKey, exportingKey } = state;
  const change = (changes: Partial<State>) => setState((now) => ({ ...now, ...changes }));
  const fail = (error: Failure) => change({ error });

  /** An export may end after its panel was left: nothing opens over other screens then. */
  const isInView = useRef(false);
  const leave = () => {
    isInView.current = false;
  };

  /** What is under way goes on; the rows stay until they are loaded again. */
  const enter = () => {
    isInView.current = true;
    setState(({ progress, rows, savingKey, exportingKey }) => ({
      ...START,
      progress: progress === 'loading' ? progress : 'unloaded',
      rows,
      savingKey,
      exportingKey,
    }));
  };

  const loadRetentionTab = async () => {
    change({ progress: 'loading', error: null });
    try {
      const [conversations, groups] = await Promise.all([
        ChatApi.getConversations(),
        GroupsApi.getGroups(),
      ]);
      const map = await getRetentionMap().catch((error: Error) => {
        console.warn('[Retention] impostazioni non lette:', error.message);
        fail('loadError');
        return NOTHING_CHOSEN;
      });
      const rows = [...chatRows(conversations, map), ...groupRows(groups, map)];
      change({ progress: 'loaded', rows, pdfFiles: await listExportedPdf() });
    } catch {
      change({ progress: 'unloaded', error: 'loadError' });
    }
  };
  const openRetentionTab = () => {
    if (progress === 'unloaded') void loadRetentionTab();
  };

  const applyRetention = async (row: RetentionRow, setting: Retention) => {
    if (!row.canEdit || savingKey) return;
    const show = (shown: Retention) =>
      setState((now) => ({ ...now, rows: aggiornaRiga(now.rows, row.key, shown) }));
    change({ savingKey: row.key, error: null });
    show(setting);
    try {
      show(await setRetention(row.type, row.id, setting));
    } catch {
      show(row.setting);
      fail('saveError');
    }
    change({ savingKey: null });
  };

  const openViewer = async (path: string) => {
    try {
      const opened = await openPdf(await exportedPdfAddress(path));
      if (opened === 'nowhere') fail('noViewer');
      else if (opened !== 'elsewhere')
        change({ viewer: { path, name: nameIn(path), page: opened.page } });
    } catch (error) {
      console.warn('[ChatExport]', error);
      fail('openError');
    }
  };

  const exportRetention = async ({ key, type, id, name }: RetentionRow) => {
    if (exportingKey) return;
    change({ exportingKey: key, error: null, lastExport: null });
    try {
      const path = await exportConversationPdf(type, id, name);
      change({ lastExport: { key, path }, pdfFiles: await listExportedPdf() });
      if (isInView.current) await openViewer(path);
    } catch (error) {
      console.warn('[ChatExport]', error);
      fail('exportError');
    }
    change({ exportingKey: null });
  };

  const rimuoviPdf = async ({ path }: ExportedPdfFile) => {
    try {
      await deleteExportedPdf(path);
      setState((now) => ({
        ...now,
        pdfFiles: now.pdfFiles.filter((file) => file.path !== path),
        viewer: now.viewer?.path === path ? null : now.viewer,
      }));
    } catch {
      fail('deleteError');
    }
  };

  return {
    ...state,
    enter,
    leave,
    openRetentionTab,
    toggleRow: ({ key }: RetentionRow) =>
      change({ expandedKey: key === state.expandedKey ? null : key }),
    applyRetention,
    exportRetention,
    rimuoviPdf,
    openViewer,
    closeViewer: () => change({ viewer: null }),
  };
}

export type RetentionState = ReturnType<typeof useRetention>;
