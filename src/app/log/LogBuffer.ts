import type { LogFile } from '../../platform/facilities';

export type LogLevel = 'ERROR' | 'WARN' | 'FATAL' | 'UNCAUGHT' | 'SESSION';

const LARGEST_FILE = 524_288;
const LARGEST_BATCH = 40;
const PATIENCE_MS = 400;

/** Tokens end up in messages with the addresses and headers of failed requests. */
const withoutSecrets = (text: string) =>
  text
    .replace(/(Bearer\s+)[^\s"',]+/gi, '$1…')
    .replace(/(token(?:=|%3D|"\s*:\s*"))[^\s"'&#]+/gi, '$1…');

function partToText(part: unknown): string {
  if (part instanceof Error) return `${part.name}: ${part.message}\n${part.stack ?? ''}`;
  if (typeof part === 'string') return part;
  if (part === undefined) return 'undefined';
  try {
    return JSON.stringify(part) ?? '';
  } catch {
    return String(part);
  }
}

/** Collects the entries of the debug log and writes them in batches, in their order. */
export class LogBuffer {
  private readonly file: LogFile;
  private readonly now: () => Date;
  private pending: string[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;
  /** One file operation at a time; the first one is the trimming in `start`. */
  private isBusy = true;

  constructor(file: LogFile, now: () => Date) {
    this.file = file;
    this.now = now;
  }

  /** Empties a file that has grown too large. Nothing is written before that is over. */
  async start() {
    try {
      if ((await this.file.size()) > LARGEST_FILE) await this.file.empty();
    } catch {
      // A file that can't be trimmed may still take entries.
    }
    this.isBusy = false;
    this.add('SESSION', ['================= app start =================']);
  }

  add(level: LogLevel, parts: unknown[]) {
    try {
      const text = withoutSecrets(parts.map(partToText).join(' '));
      this.pending.push(`${this.now().toISOString()} [${level}] ${text}\n`);
    } catch {
      return;
    }
    if (this.pending.length >= LARGEST_BATCH) void this.write();
    else this.timer ??= setTimeout(() => void this.write(), PATIENCE_MS);
  }

  /** Never reports a failure of its own: that would be the next entry. */
  async write() {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (this.isBusy) return;
    this.isBusy = true;
    while (this.pending.length > 0)
      await this.file.append(this.pending.splice(0).join('')).catch(() => {});
    this.isBusy = false;
  }
}
