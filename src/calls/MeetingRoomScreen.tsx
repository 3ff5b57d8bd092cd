import { PlainScreen } from '../ui/loading/PlainScreen';

export function MeetingRoomScreen() {
  return <PlainScreen title="screens.calendar.share.meetingTitle" icon="videocam-outline" />;
}
