import { createContext, useContext } from 'react';
import type { DirectMessage } from '../../../server/contracts/chat';
import type { CallInvite } from '../../kit/callInvite/callInvite';

/**
 * What rows reach beside their own message. A row takes it from here, so that the list's rows stay
 * as they are when it changes, and only the parts that use it are drawn again.
 */
export type RowActions = {
  contactPhoto: string;
  openActions: (message: DirectMessage) => void;
};

export type CallInvites = {
  endedRooms: ReadonlySet<string>;
  isJoining: boolean;
  join: (invite: CallInvite) => void;
};

export const RowActionsContext = createContext<RowActions>({
  contactPhoto: '',
  openActions: () => {},
});

export const CallInvitesContext = createContext<CallInvites>({
  endedRooms: new Set(),
  isJoining: false,
  join: () => {},
});

export const useRowActions = () => useContext(RowActionsContext);
export const useCallInviteCards = () => useContext(CallInvitesContext);
