import type { LocalFile } from './facilities';

/** Endings that differ from the second half of their type. */
const ENDINGS: Record<string, string> = {
  'image/jpeg': 'jpg',
  'audio/mp4': 'm4a',
  'audio/mpeg': 'mp3',
  'video/quicktime': 'mov',
  'text/plain': 'txt',
};

/** The name of a `blob:` address has no ending, and servers go by it. */
function withEnding(name: string, type: string) {
  const plain = type.split(';', 1)[0] ?? '';
  const ending = ENDINGS[plain] ?? plain.split('/')[1];
  return name.includes('.') || !ending ? name : `${name}.${ending}`;
}

/** Adds a file to a form that is sent as multipart: the bytes behind its address. */
export async function addFile(form: FormData, field: string, file: LocalFile): Promise<void> {
  const bytes = await (await fetch(file.uri)).blob();
  const type = bytes.type || file.type;
  form.append(field, new File([bytes], withEnding(file.name, type), { type }));
}
