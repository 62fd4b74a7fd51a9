import type { NativeHeadersType, NativeRequestInit } from 'expo/build/winter/fetch/NativeRequest';
import type { Outside } from './outside';
import { SharedObject } from './unknown';

type Received = {
  status: number;
  url: string;
  redirected: boolean;
  headers: NativeHeadersType;
  body: Uint8Array<ArrayBuffer>;
};

/** Requests leave through Node.js. */
export function createNetwork({ request }: Outside) {
  class NativeResponse extends SharedObject {
    received: Received = { status: 0, url: '', redirected: false, headers: [], body: new Uint8Array() };

    // On the prototype, as the package's own class reads them there.
    get status() {
      return this.received.status;
    }
    get statusText() {
      return '';
    }
    get url() {
      return this.received.url;
    }
    get redirected() {
      return this.received.redirected;
    }
    get _rawHeaders() {
      return this.received.headers;
    }
    get bodyUsed() {
      return false;
    }
    async startStreaming() {
      return this.received.body;
    }
    cancelStreaming() {}
    async arrayBuffer() {
      return this.received.body.buffer;
    }
    async text() {
      return new TextDecoder().decode(this.received.body);
    }
  }

  class NativeRequest extends SharedObject {
    private stop?: () => void;

    constructor(private readonly response: NativeResponse) {
      super();
    }
    async start(address: string, { method, headers, redirect }: NativeRequestInit, body: Uint8Array | null) {
      const { answer, cancel } = request(address, { method, headers, redirect, body: body?.slice() });
      this.stop = cancel;
      // The app knows only its own realm's errors and bytes.
      const { bytes, ...received } = await answer.catch(error => {
        throw new Error(String(error));
      });
      this.response.received = { ...received, body: new Uint8Array(new Uint8Array(bytes)) };
      return this.response;
    }
    cancel() {
      this.stop?.();
    }
  }
  return { NativeRequest, NativeResponse };
}
