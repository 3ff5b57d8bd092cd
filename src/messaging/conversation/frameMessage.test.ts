import { MEDIA_BASE } from '../../platform/config';
import { frameMessage } from './frameMessage';

const contact = { id: 2, name: 'marco', photo: '' };
const own = (kind: string) => `${MEDIA_BASE}/media/serve_${kind}/1.bin`;

test.each([
  ['a text', { message: 'Hi' }, { message: 'Hi' }],
  ['a photo', { message: '', image_url: own('image') }, { image_url: own('image') }],
  ['a named file', { file_url: own('file'), file_name: 'a.pdf' }, { file_name: 'a.pdf' }],
  ['nothing', {}, undefined],
  ['a photo that only the history can address', { message: 'Hi', image_file: 'a.jpg' }, undefined],
  // Loading it would tell a stranger's server who reads the message.
  ['a photo elsewhere', { image_url: 'https://evil.example/serve_image/1' }, undefined],
  ['a photo in place of a video', { video_url: own('image') }, undefined],
])('a frame with %s becomes a message, or sends for the history', (_case, fields, expected) => {
  const frame = { action: 'new_message', message_id: '7', senderId: '2', ...fields } as const;
  const message = frameMessage(frame, contact, '2027-01-01T08:00:00.000Z');
  if (expected) expect(message).toMatchObject({ id: 7, is_mine: false, ...expected });
  else expect(message).toBeUndefined();
});
