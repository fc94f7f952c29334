import { runInNewContext } from 'node:vm';
import { expect, test, vi } from 'vitest';
import { PAGE_MESSAGE_EVENT } from './pageMessageEvent';
import { WebViewNativeTransport, WebViewPageTransport } from './transports';

test.each([
  ['HTTPS://App.Test:443/path', 'https://app.test'],
  ['http://app.test:8080?x', 'http://app.test:8080'],
  ['https://user@evil.test@app.test#x', 'https://app.test'],
  ['https://evil.test\\@app.test/', 'https://evil.test'],
  ['app.test', undefined],
  ['file:///index.html', undefined],
])('the origin of %s is %s', (address, origin) => {
  expect(WebViewNativeTransport.originOf(address)).toBe(origin);
});

/** A page and the web view around it, which runs the host's scripts in the page. */
function createWebView(origin: string) {
  const page = Object.assign(new EventTarget(), { location: { origin } }) as unknown as Window;
  const host = new WebViewNativeTransport({
    injector: {
      inject: (script) => {
        runInNewContext(script, { window: page, CustomEvent });
      },
    },
    allowedOrigins: ['https://app.test', 'https://app.test:443/start', 'nowhere'],
  });
  page.ReactNativeWebView = { postMessage: (data) => host.receive({ url: `${origin}/x`, data }) };
  return { page, host };
}

test('texts pass between the host and its own page, whatever is in them', () => {
  const { page, host } = createWebView('https://app.test');
  const transport = new WebViewPageTransport(page);
  const [atPage, atHost] = [vi.fn(), vi.fn()];
  const subscription = transport.subscribe(atPage);
  host.subscribe(atHost);

  host.send('a\u2028"</script>');
  page.dispatchEvent(new CustomEvent(PAGE_MESSAGE_EVENT, { detail: { stack: '' } }));
  transport.send('back');
  subscription.unsubscribe();
  host.send('too late');

  expect(atPage.mock.calls).toEqual([['a\u2028"</script>']]);
  expect(atHost.mock.calls).toEqual([['back']]);
});

test('a page of another origin neither hears nor is heard', () => {
  const { page, host } = createWebView('https://evil.test');
  const transport = new WebViewPageTransport(page);
  const heard = vi.fn();
  transport.subscribe(heard);
  host.subscribe(heard);

  host.send('tokens');
  transport.send('hello');
  host.receive({ data: 'from nowhere' });

  expect(heard).not.toHaveBeenCalled();
});
