import { createContext, type ReactNode, useContext } from 'react';
import type { CallInvite } from '../../kit/callInvite/callInvite';
import type { ThreadMessage } from '../source';
import type { Waiting } from '../writing/writing';

/**
 * What rows reach beside their own message. A row takes it from here, so that the list's rows stay
 * as they are when it changes, and only the parts that use it are drawn again.
 */
export type RowActions = {
  contactPhoto: string;
  hasReceipts: boolean;
  hasNames: boolean;
  /** Draws texts that mean more than their words; nothing for all others. */
  drawText?: DrawText | undefined;
  openActions: (message: ThreadMessage) => void;
  sendAgain: (waiting: Waiting) => void;
  discard: (waiting: Waiting) => void;
};

export type DrawText = (text: string, isMine: boolean) => ReactNode;

export type CallInvites = {
  endedRooms: ReadonlySet<string>;
  isJoining: boolean;
  join: (invite: CallInvite) => void;
};

export const RowActionsContext = createContext<RowActions>({
  contactPhoto: '',
  hasReceipts: true,
  hasNames: false,
  openActions: () => {},
  sendAgain: () => {},
  discard: () => {},
});

export const CallInvitesContext = createContext<CallInvites>({
  endedRooms: new Set(),
  isJoining: false,
  join: () => {},
});

export const useRowActions = () => useContext(RowActionsContext);
export const useCallInviteCards = () => useContext(CallInvitesContext);
