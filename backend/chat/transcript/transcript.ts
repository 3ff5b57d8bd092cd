import { basename, join } from 'node:path';
import { setImmediate, setTimeout } from 'node:timers/promises';
import type { ReactionKey } from '../../../src/server/contracts/chat.ts';
import type { Language } from '../../auth/rules.ts';
import { inLanguage } from '../../auth/texts.ts';
import type { Services } from '../../core/services.ts';
import { INK, LINK, PALE, Paper } from '../../paper/Paper.ts';
import { readOnwards } from '../messages.ts';
import { reactionsTo } from '../reactions.ts';
import { addSigns, isOnlySigns, withNames, withSigns } from './ownEmoji.ts';
import { startSignature } from './signature.ts';
import { TEXTS } from './texts.ts';

export type Export = {
  chat: number;
  /** Whose document it is. */
  reader: { id: number; pseudo: string; preferred_lang: Language };
  /** The other person's name, or the group's. */
  name: string;
  isGroup: boolean;
};

type Row = ReturnType<typeof readOnwards>[number];

const EMOJI: Record<ReactionKey, string> = {
  like: '👍',
  love: '❤',
  laugh: '😂',
  wow: '😮',
  sad: '😢',
  angry: '😡',
  up: '👌',
  down: '👎',
};

const AT_ONCE = 100;
const WAITING = 1024 * 1024;
const INDENT = 12;
const PICTURE = 220;

/** A conversation as a document to keep. It is written while it is sent, page by page. */
export function writeTranscript(services: Services, { chat, reader, name, isGroup }: Export) {
  const language = reader.preferred_lang;
  const say = (text: keyof typeof TEXTS, values = {}) => inLanguage(TEXTS[text], language, values);
  const format = (options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(language, options).format;
  const dayOf = format({ dateStyle: 'full' });
  const timeOf = format({ timeStyle: 'short' });

  const signature = startSignature(services);
  const title = say(isGroup ? 'group' : 'title', { name });
  const paper = new Paper(title, (page) =>
    say('signature', { page, signature: signature.soFar() }),
  );
  const { pdf } = paper;

  function writeMessage(row: Row, reactions: string) {
    const text = withNames(row.text);
    const media = row.media_kind && say(row.media_kind, { name: row.file_name ?? '' });
    const picture = row.media_kind === 'image' && row.media;
    paper.need(picture ? PICTURE : 34);
    signature.add(
      new Date(row.sent_at).toISOString(),
      row.pseudo,
      text,
      media ?? '',
      row.media ?? '',
    );
    const colour = row.sender_id === reader.id ? LINK : INK;
    paper.write(`${row.pseudo}  ${timeOf(row.sent_at)}`, { bold: true, size: 9, colour });
    const drawn =
      picture && paper.draw(join(services.uploads.folder, basename(picture)), INDENT, PICTURE);
    if (media && !drawn) paper.write(media, { indent: INDENT, colour: PALE });
    if (text) {
      const signs = withSigns(paper, row.text);
      const isLarge = isOnlySigns(signs);
      if (isLarge) paper.space(3);
      paper.write(signs, { indent: INDENT, size: isLarge ? 24 : 10 });
    }
    if (reactions) paper.write(reactions, { indent: INDENT, size: 8, colour: PALE });
    paper.space(7);
  }

  async function write() {
    const now = services.now();
    const zone = Intl.DateTimeFormat().resolvedOptions().timeZone;
    paper.write('Vaylo', { bold: true, size: 11, colour: LINK });
    paper.space(4);
    paper.write(title, { bold: true, size: 19 });
    const date = `${dayOf(now)}, ${timeOf(now)}`;
    paper.write(say('made', { name: reader.pseudo, date, zone }), { size: 9, colour: PALE });

    let day = '';
    let last = 0;
    for (;;) {
      const rows = readOnwards(services, chat, last, AT_ONCE);
      const reactions = reactionsTo(services, rows, reader.id);
      await addSigns(paper, rows);
      for (const row of rows) {
        const dayOfRow = dayOf(row.sent_at);
        if (dayOfRow !== day) paper.divide(dayOfRow);
        day = dayOfRow;
        const counts = Object.entries(reactions.get(row.id)?.reactions ?? {});
        const line = counts.map(([key, count]) => `${EMOJI[key as ReactionKey]} ${count}`);
        writeMessage(row, line.join('   '));
      }
      last = rows.at(-1)?.id ?? last;
      if (rows.length < AT_ONCE) break;
      // Others are served meanwhile, and a slow download doesn't fill the memory.
      await setImmediate();
      while (pdf.readableLength > WAITING && !pdf.destroyed) await setTimeout(20);
      if (pdf.destroyed) return;
    }
    if (!last) {
      paper.space(20);
      paper.write(say('empty'), { colour: PALE });
    }
    paper.end();
  }

  // A document that broke off must not look complete.
  write().catch((error: Error) => pdf.destroy(error));
  return pdf;
}
