import { onSessionEnd } from '../platform/session';
import { LiveKitService } from './media/LiveKitService';

/** The app's one room with sound and picture, for calls, meetings and the live studio. */
export const liveKitService = new LiveKitService();

onSessionEnd(() => liveKitService.disconnect());
