import type { LocalFile } from './facilities';

/** Endings that differ from the second half of their type. */
const ENDINGS: Record<string, string> = {
  'image/jpeg': 'jpg',
  'audio/mp4': 'm4a',
  'audio/mpeg': 'mp3',
  'video/quicktime': 'mov',
  'text/plain': 'txt',
};

/** A name taken from a `blob:` address has no ending, and servers go by it. */
function nameFor({ uri, name }: LocalFile, type: string) {
  if (!uri.startsWith('blob:') || !uri.endsWith(`/${name}`)) return name;
  const plain = type.split(';', 1)[0] ?? '';
  return `${name}.${ENDINGS[plain] ?? plain.split('/')[1]}`;
}

/** Adds a file to a form that is sent as multipart: the bytes behind its address. */
export async function addFile(form: FormData, field: string, file: LocalFile): Promise<void> {
  const bytes = await (await fetch(file.uri)).blob();
  const type = bytes.type || file.type;
  form.append(field, new File([bytes], nameFor(file, type), { type }));
}
