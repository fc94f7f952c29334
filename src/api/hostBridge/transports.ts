import { PAGE_MESSAGE_EVENT } from './pageMessageEvent';
import { Subscription } from './subscription';

/** Carries texts to the other side, in order, and never within the sender's own call. */
export interface BridgeTransport {
  readonly send: (text: string) => void;
  readonly subscribe: (listener: TextListener) => Subscription;
}

type TextListener = (text: string) => void;

declare global {
  interface Window {
    /** The message port that the host's web view puts on its pages. */
    ReactNativeWebView?: { readonly postMessage: (text: string) => void };
  }
}

class TextListeners {
  readonly #listeners = new Set<TextListener>();

  subscribe(listener: TextListener): Subscription {
    this.#listeners.add(listener);
    return new Subscription(() => this.#listeners.delete(listener));
  }

  call(text: string): void {
    for (const listener of Array.from(this.#listeners)) listener(text);
  }
}

/** The page's end, inside the host's web view. */
export class WebViewPageTransport implements BridgeTransport {
  readonly #window: Window;

  constructor(target: Window = window) {
    this.#window = target;
  }

  send(text: string): void {
    const port = this.#window.ReactNativeWebView;
    if (!port) throw new Error("No message port: the page is not inside the host's web view");
    port.postMessage(text);
  }

  subscribe(listener: TextListener): Subscription {
    const onMessage = (event: Event): void => {
      const { detail } = event as CustomEvent<unknown>;
      if (typeof detail === 'string') listener(detail);
    };
    this.#window.addEventListener(PAGE_MESSAGE_EVENT, onMessage);
    return new Subscription(() => this.#window.removeEventListener(PAGE_MESSAGE_EVENT, onMessage));
  }
}

interface WebViewMessage {
  /** The address of the page that sent it. */
  readonly url?: string;
  readonly data: string;
}

interface WebViewNativeOptions {
  readonly injector: { readonly inject: (script: string) => void };
  readonly allowedOrigins: readonly string[];
}

const DEFAULT_PORTS: Readonly<Record<string, string>> = { http: ':80', https: ':443' };

/** The host's end, around its web view. Only pages of the allowed origins can send or receive. */
export class WebViewNativeTransport implements BridgeTransport {
  readonly #injector: WebViewNativeOptions['injector'];
  readonly #allowedOrigins: ReadonlySet<string>;
  readonly #listeners = new TextListeners();

  constructor({ injector, allowedOrigins }: WebViewNativeOptions) {
    this.#injector = injector;
    this.#allowedOrigins = new Set(
      allowedOrigins.flatMap((address) => WebViewNativeTransport.originOf(address) ?? []),
    );
  }

  /** The host's surroundings may lack a full URL parser, hence by hand. */
  static originOf(address: string): string | undefined {
    const match = /^([a-z][a-z\d+.-]*):\/\/([^/?#\\]*)/i.exec(address.trim());
    const scheme = match?.[1]?.toLowerCase() ?? '';
    const host = match?.[2]?.split('@').at(-1)?.toLowerCase() ?? '';
    const port = DEFAULT_PORTS[scheme];
    const shortHost = port && host.endsWith(port) ? host.slice(0, -port.length) : host;
    return shortHost ? `${scheme}://${shortHost}` : undefined;
  }

  receive({ url, data }: WebViewMessage): void {
    const origin = url === undefined ? undefined : WebViewNativeTransport.originOf(url);
    if (origin !== undefined && this.#allowedOrigins.has(origin)) this.#listeners.call(data);
  }

  send(text: string): void {
    // Older web views end a line, and with it the script, at either separator.
    const literal = JSON.stringify(text)
      .replaceAll('\u2028', '\\u2028')
      .replaceAll('\u2029', '\\u2029');
    this.#injector.inject(`(function () {
  if (${JSON.stringify([...this.#allowedOrigins])}.indexOf(window.location.origin) === -1) return;
  window.dispatchEvent(new CustomEvent(${JSON.stringify(PAGE_MESSAGE_EVENT)}, { detail: ${literal} }));
})();
true;`);
  }

  subscribe(listener: TextListener): Subscription {
    return this.#listeners.subscribe(listener);
  }
}

/** Two ends within one page, for tests and for sides that live next to each other. */
export class MemoryTransport implements BridgeTransport {
  readonly #listeners = new TextListeners();
  readonly #sent: string[] = [];
  #partner: MemoryTransport | undefined;

  static pair(): [MemoryTransport, MemoryTransport] {
    const one = new MemoryTransport();
    const other = new MemoryTransport();
    one.#partner = other;
    other.#partner = one;
    return [one, other];
  }

  /** All that was sent from this end. */
  get sent(): readonly string[] {
    return [...this.#sent];
  }

  send(text: string): void {
    this.#sent.push(text);
    const partner = this.#partner;
    if (partner) queueMicrotask(() => partner.#listeners.call(text));
  }

  subscribe(listener: TextListener): Subscription {
    return this.#listeners.subscribe(listener);
  }
}
