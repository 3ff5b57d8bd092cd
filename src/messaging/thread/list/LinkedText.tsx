import { Text } from 'react-native';
import { openAddress } from '../../../platform/links';
import { parseVayCallInviteUrl } from '../../kit/callInvite/callInvite';
import { useThreadStyles } from '../threadStyles';
import { parseHtmlMessage } from './messageText';
import { useCallInviteCards } from './rowActions';

/** A message's text; its links open outside the app, invitations to a call join it. */
export function LinkedText({ text, isMine }: { text: string; isMine: boolean }) {
  const styles = useThreadStyles();
  const parts = parseHtmlMessage(text);
  return (
    <Text style={[styles.messageText, isMine ? styles.messageTextMine : styles.messageTextTheirs]}>
      {parts.map((part, index) =>
        part.type === 'text' ? (
          part.content
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never move
          <Link key={index} url={part.url} words={part.content} isMine={isMine} />
        ),
      )}
    </Text>
  );
}

function Link({ url, words, isMine }: { url: string; words: string; isMine: boolean }) {
  const styles = useThreadStyles();
  const { join } = useCallInviteCards();
  const open = () => {
    const invite = parseVayCallInviteUrl(url);
    if (invite) join(invite);
    else void openAddress(url);
  };
  return (
    <Text onPress={open} role="link" style={[styles.link, isMine && styles.linkMine]}>
      {words}
    </Text>
  );
}
