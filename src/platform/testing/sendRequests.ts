import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { ask } from '../../../backend/testing/ask';
import { MEDIA_BASE } from '../config';
import type { LocalFile } from '../facilities';

/** What a phone's form holds; files are addresses, which are read while they are sent. */
class PhoneForm {
  readonly parts: [name: string, value: string | LocalFile][] = [];

  append(name: string, value: string | LocalFile) {
    this.parts.push([name, value]);
  }

  async bytes(boundary: string) {
    const parts = this.parts.map(async ([field, value]) => {
      const isText = typeof value === 'string';
      const head = isText
        ? `name="${field}"`
        : `name="${field}"; filename="${value.name}"\r\ncontent-type: ${value.type}`;
      return Buffer.concat([
        Buffer.from(`--${boundary}\r\ncontent-disposition: form-data; ${head}\r\n\r\n`),
        isText ? Buffer.from(value) : await readFile(fileURLToPath(value.uri)),
        Buffer.from('\r\n'),
      ]);
    });
    return Buffer.concat([...(await Promise.all(parts)), Buffer.from(`--${boundary}--\r\n`)]);
  }
}

/** From now on the app's requests go to this back end, in the way in which a phone sends them. */
export function sendRequestsTo(address: string) {
  class PhoneRequest {
    status = 0;
    responseText = '';
    timeout = 0;
    upload = {};
    onload = () => {};
    onerror = () => {};
    private method = '';
    private url = '';
    private readonly headers: Record<string, string> = {};

    open(method: string, url: string) {
      this.method = method;
      this.url = url.replace(MEDIA_BASE, address);
    }

    setRequestHeader(name: string, value: string) {
      this.headers[name] = value;
    }

    async send(sent: string | PhoneForm | null) {
      const { method, headers } = this;
      let body: string | Buffer | undefined;
      if (sent instanceof PhoneForm) {
        headers['content-type'] = 'multipart/form-data; boundary=part';
        body = await sent.bytes('part');
      } else if (sent !== null) body = sent;
      try {
        const { status, content } = await ask(this.url, { method, headers, body });
        this.status = status;
        this.responseText = content.toString();
      } catch {
        return this.onerror();
      }
      this.onload();
    }
  }

  Object.assign(globalThis, { XMLHttpRequest: PhoneRequest, FormData: PhoneForm });
}
