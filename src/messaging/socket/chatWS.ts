import { onAppState } from '../../platform/appState';
import { onNetworkBack } from '../../platform/network';
import { onSessionEnd, readToken } from '../../platform/session';
import { ChatWebSocketService } from './ChatWebSocketService';
import { fetchWebSocketToken } from './socketToken';

/**
 * The app's one live connection to the chat back end. Screens call `connect` whenever they come
 * into view; it then stays open for all of them until the person signs out.
 */
export const chatWS = new ChatWebSocketService({
  readSessionToken: readToken,
  fetchWebSocketToken,
  openSocket: (address) => new WebSocket(address),
});

onSessionEnd(() => chatWS.disconnect());
onNetworkBack(() => chatWS.startNewSeries());
onAppState((state) => state === 'front' && chatWS.startNewSeries());
