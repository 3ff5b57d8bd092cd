import { WEB_DOMAIN } from '../../../platform/config';
import { type CallInvite, getCallInviteFromMessage } from './callInvite';

const site = `https://${WEB_DOMAIN}/index.php`;
const invite = (room: string, roomType: CallInvite['roomType'], password = '') => ({
  room,
  roomType,
  password,
});

test.each<[string, CallInvite | null]>([
  ['See you tomorrow', null],
  [`${site}?pages=attesa&room=a-1_B&password=x%20+y`, invite('a-1_B', 'video', 'x +y')],
  [`${site}?pages=attesa&room=abc&roomType=audio`, invite('abc', 'audio')],
  [`${site}?pages=attesa&room=abc&roomType=AUDIO`, invite('abc', 'video')],
  [`${site}?pages=attesa&room=...&room_audio=abc`, null],
  [`${site}?room_audio=abc.`, invite('abc', 'audio')],
  [`${site}?PAGES=Video&amp;room=abc`, invite('abc', 'video')],
  [`${site}?room=abc&amp;pages=video`, null],
  [`${site}?pages=video&room=%E0%A4%A`, null],
  [`${site}?pages=other&room=abc`, null],
  [site.replace('https', 'HTTPS').concat('?room_audio=abc'), null],
  ['https://elsewhere.example/?room_audio=abc', null],
  [
    `First https://elsewhere.example/?room_audio=no, then <a href="${site}?room_audio=yes">`,
    invite('yes', 'audio'),
  ],
])('the message %j invites to %j', (text, expected) => {
  expect(getCallInviteFromMessage(text)).toEqual(expected);
});
