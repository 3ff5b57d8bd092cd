import { onAppState } from '../platform/appState';
import { onNetworkBack } from '../platform/network';
import { onSessionEnd } from '../platform/session';
import { CallApi } from './CallApi';
import { VideoCallService } from './signalling/VideoCallService';

/** The app's one line on which calls ring, open while somebody is signed in. */
export const videoCallService = new VideoCallService({
  getSocketToken: CallApi.getSocketToken,
  answerCall: CallApi.answerCall,
  openSocket: (address) => new WebSocket(address),
});

onSessionEnd(() => videoCallService.disconnect());
onNetworkBack(() => videoCallService.connectAgain());
onAppState((state) => state === 'front' && videoCallService.connectAgain());
