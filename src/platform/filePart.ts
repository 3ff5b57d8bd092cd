import type { LocalFile } from './facilities';

/** Adds a file to a form that is sent as multipart. The phone reads it while it sends. */
export async function addFile(form: FormData, field: string, file: LocalFile): Promise<void> {
  form.append(field, file as unknown as Blob);
}
