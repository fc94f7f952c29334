import { vi } from 'vitest';
import { getClientCredentials } from '~/config/authorization';
import { AUTHORIZATION_APPLICATION } from '~/config/codes/signOn';
import type { TokenPayload } from '~/api/payloads/tokens';
import { createTestStorage } from '~/platform/testStorage';
import { DEMO_PARENT } from '../family/makeAccount';
import { createSandboxService } from '../service';
import type { Fault, RecordedCall } from '../steering';

const ORIGIN = 'http://localhost';

const { setTimeout: startTimeout, setInterval: startInterval } = globalThis;
let timers: ReturnType<typeof setTimeout>[] = [];

/** Ends what the page of the latest load still has in mind, as closing a page does. */
export function closePage(): void {
  timers.forEach(clearTimeout);
  timers = [];
  vi.unstubAllGlobals();
}

function keepTimer(start: typeof startTimeout | typeof startInterval) {
  return (...args: Parameters<typeof startTimeout>) => {
    const timer = start(...args);
    timers.push(timer);
    return timer;
  };
}

/**
 * A browser, or with another platform a phone, that keeps cookies and storage from one load of the
 * app to the next. A load starts with fresh modules, as a page does.
 */
export function createTestBrowser(platformId = 'browser') {
  const service = createSandboxService();
  const storage = createTestStorage();
  const tabStorage = createTestStorage();
  const cookies = new Map<string, string>();
  let page = new EventTarget();
  let leftFor: string | undefined;

  function keepCookie(text: string): void {
    const [name = '', value = ''] = text.split(';')[0]?.split('=') ?? [];
    cookies.set(name, value);
  }

  async function send(address: string, init: RequestInit = {}): Promise<Response> {
    const url = new URL(address, ORIGIN);
    const headers = new Headers(init.headers);
    headers.set('cookie', [...cookies].map((pair) => pair.join('=')).join('; '));
    const { method = 'GET', body = null } = init;
    const answer = await service.handle(new Request(url, { method, headers, body }));
    answer.headers.getSetCookie().forEach(keepCookie);
    return Object.defineProperty(answer, 'url', { value: url.href });
  }

  async function steer(method: string, path: string, body?: object): Promise<Response> {
    return send(`/sandbox/${path}`, { method, body: JSON.stringify(body) });
  }

  /** Loads the app at a page address with a query, and at a route. */
  async function load(address = '/', route = '/') {
    closePage();
    const url = new URL(address, ORIGIN);
    page = new EventTarget();
    leftFor = undefined;
    const { protocol, host, hostname, pathname, origin, search, href } = url;
    const location = {
      protocol,
      host,
      hostname,
      pathname,
      origin,
      search,
      href,
      hash: '',
      assign: (target: URL | string) => void (leftFor = String(target)),
    };
    const replaceState = (_state: object, _title: string, target: string) => {
      const replaced = new URL(target);
      Object.assign(location, { search: replaced.search, href: replaced.href });
    };
    const screen = { width: 390, height: 844 };
    vi.stubGlobal('window', Object.assign(page, { location, screen, history: { replaceState } }));
    vi.stubGlobal('location', location);
    vi.stubGlobal('document', {
      title: '',
      referrer: '',
      documentElement: { dataset: {} },
      get cookie() {
        return [...cookies].map((pair) => pair.join('=')).join('; ');
      },
      set cookie(text: string) {
        keepCookie(text);
      },
    });
    vi.stubGlobal('localStorage', storage);
    vi.stubGlobal('navigator', { onLine: true, language: 'en', userAgent: '' });
    Object.assign(page, { localStorage: storage, sessionStorage: tabStorage });
    vi.stubGlobal('appShell', { platformId, plugins: {}, isReady: true });
    vi.stubGlobal('fetch', send);
    vi.stubGlobal('setTimeout', keepTimer(startTimeout));
    vi.stubGlobal('setInterval', keepTimer(startInterval));
    vi.resetModules();
    const { openApp } = await import('./testPageStore');
    return openApp(route);
  }

  return {
    storage: storage.items,
    cookies,
    load,
    /** Where the page has gone, when it has left the app. */
    getAddressLeftFor: () => leftFor,
    /** The demo parent signs in on the hosted page that the app has gone to. */
    async signInOnHostedPage(): Promise<string> {
      const answer = await send(leftFor ?? '', {
        method: 'POST',
        body: new URLSearchParams({ ...DEMO_PARENT }).toString(),
      });
      return answer.headers.get('Location') ?? '';
    },
    /** Another tab of the app has emptied the storage. */
    clearStorageElsewhere(): void {
      storage.clear();
      page.dispatchEvent(Object.assign(new Event('storage'), { key: null }));
    },
    fail: (fault: Fault) => steer('POST', 'faults', fault),
    /** The demo parent's tokens, as another app would hold them. */
    async requestTokens(): Promise<TokenPayload> {
      const form = {
        grant_type: 'password',
        username: DEMO_PARENT.email,
        password: DEMO_PARENT.password,
        ...getClientCredentials(AUTHORIZATION_APPLICATION.WebOrLegacyMobile),
      };
      const body = new URLSearchParams(form).toString();
      return (await send('/v1/oauth2/access_token', { method: 'POST', body })).json();
    },
    recover: () => steer('DELETE', 'faults'),
    calls: async () => (await (await steer('GET', 'calls')).json()) as RecordedCall[],
  };
}
