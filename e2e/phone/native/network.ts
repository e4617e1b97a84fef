import { outside, type WebAnswer, type WebRequest } from './outside';
import { SharedObject } from './sharedObjects';
import { toBytes, toText } from './text';

class NativeResponse extends SharedObject {
  answer: WebAnswer = { url: '', status: 0, headers: [], text: '' };

  readonly statusText = '';
  readonly redirected = false;
  readonly bodyUsed = false;

  get _rawHeaders(): [string, string][] {
    return this.answer.headers.map(([name, value]) => [name, value]);
  }

  get status(): number {
    return this.answer.status;
  }

  get url(): string {
    return this.answer.url;
  }

  async text(): Promise<string> {
    return this.answer.text;
  }

  async arrayBuffer(): Promise<ArrayBufferLike> {
    return toBytes(this.answer.text).buffer;
  }

  async startStreaming(): Promise<Uint8Array> {
    return toBytes(this.answer.text);
  }

  cancelStreaming(): void {}
}

class NativeRequest extends SharedObject {
  cancel = () => {};

  constructor(private readonly response: NativeResponse) {
    super();
  }

  start(url: string, { method, headers }: Omit<WebRequest, 'url'>, body?: Uint8Array): Promise<void> {
    return new Promise((resolve, reject) => {
      this.cancel = () => reject(new Error('Cancelled'));
      outside.request({ url, method, headers, body: body && toText(body) }, (answer) => {
        if (!answer) return reject(new Error(`No answer from ${url}`));
        this.response.answer = answer;
        resolve();
      });
    });
  }
}

export const fetchModule = { NativeRequest, NativeResponse };
