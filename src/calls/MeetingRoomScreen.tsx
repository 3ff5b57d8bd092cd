import { PlainScreen } from '../ui/PlainScreen';

export function MeetingRoomScreen() {
  return <PlainScreen title="screens.calendar.share.meetingTitle" icon="videocam-outline" />;
}
