import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { CONFIRM_NO, CONFIRM_YES, showConfirmDialog } from './dialogs';
import { openUrl } from './openUrl';
import { isBrowser, isMobileApp } from './platformId';
import { installReporter } from './report';
import type { Shell } from './shell';
import { onShellEvent } from './shell';

const browserWindow = { open: vi.fn(), confirm: vi.fn(), location: { assign: vi.fn() } };

beforeEach(() => {
  vi.clearAllMocks();
  vi.useFakeTimers();
  vi.stubGlobal('appShell', undefined);
  vi.stubGlobal('document', new EventTarget());
  vi.stubGlobal('window', browserWindow);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

describe('a plain web page', () => {
  it('is a browser, and is ready for those who listen before and after', () => {
    const [early, late, gone] = [vi.fn(), vi.fn(), vi.fn()];
    onShellEvent('deviceready', early);
    onShellEvent('deviceready', gone)();
    expect([isBrowser(), isMobileApp()]).toEqual([true, false]);
    vi.runAllTimers();
    onShellEvent('deviceready', late);
    vi.runAllTimers();
    expect([early, late, gone].map((listener) => listener.mock.calls.length)).toEqual([1, 1, 0]);
  });

  it('asks with the browser’s own dialog', async () => {
    browserWindow.confirm.mockReturnValueOnce(true).mockReturnValueOnce(false);
    await expect(showConfirmDialog('Log out?', '', ['Yes', 'No'])).resolves.toBe(CONFIRM_YES);
    await expect(showConfirmDialog('Remove?', 'For ever.', ['Yes', 'No'])).resolves.toBe(
      CONFIRM_NO,
    );
    expect(browserWindow.confirm.mock.calls).toEqual([['Log out?'], ['Remove?\n\nFor ever.']]);
  });

  it('opens web pages beside itself, without a way back into the app', () => {
    openUrl('https://help.example/a');
    openUrl('mailto:a@b.example');
    expect(browserWindow.open.mock.calls.map(String)).toEqual([
      'https://help.example/a,_blank,noopener',
    ]);
    expect(browserWindow.location.assign.mock.calls.map(String)).toEqual(['mailto:a@b.example']);
  });

  it.each([
    'javascript:alert(1)',
    ' java\nscript:alert(1)',
    'data:text/html,x',
    'file:///etc/passwd',
    'no address',
  ])('never opens %j', (address) => {
    const reportError = vi.fn();
    installReporter({ reportError, addBreadcrumb: vi.fn() });
    openUrl(address);
    expect(browserWindow.open).not.toHaveBeenCalled();
    expect(browserWindow.location.assign).not.toHaveBeenCalled();
    expect(reportError).toHaveBeenCalledOnce();
  });
});

it('the phone’s app opens addresses with what the phone has for them', () => {
  const open = vi.fn();
  const shell = { platformId: 'ios', plugins: { InAppBrowser: { open } }, isReady: true };
  vi.stubGlobal('appShell', shell satisfies Shell);
  openUrl('maps://?q=1,2');
  expect(open).toHaveBeenCalledWith('maps://?q=1,2', '_system');
  expect([isBrowser(), isMobileApp()]).toEqual([false, true]);
});
