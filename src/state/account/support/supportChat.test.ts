import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PLATFORM_ANDROID, PLATFORM_UNKNOWN } from '~/config/codes/devices';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import type * as Tenant from '~/config/tenant';
import { openSupportChat } from '~/state/account/menuThunks';
import { createAppStore } from '~/state/core/createAppStore';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { markAppLocked } from '~/state/session/lock/appLockThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import {
  formatSupportChatDevices,
  handleSupportChatMessage,
  type SupportChatDetails,
  updateSupportChat,
} from './supportChat';
import { isSupportChatReady } from './supportChatSelectors';

vi.mock('~/config/tenant', async (importOriginal) => {
  const { tenant } = await importOriginal<typeof Tenant>();
  const support_chat = { key: 'key', script_url: 'https://chat.test/embed.js' };
  const parents_app = { ...tenant.tenant.parents_app, support_chat };
  return { tenant: { ...tenant, tenant: { ...tenant.tenant, parents_app } } };
});

const Forethought = vi.fn();
/**
 * The first argument is the constant 'widget', so only the command is kept.
 */
const commands = () => Forethought.mock.calls.map(([, command]) => command);
const chat = { contains: (node: unknown) => node === 'inside', remove: () => {} };

class Page extends EventTarget {
  scripts: Record<string, string>[] = [];
  head = { append: (script: Record<string, string>) => this.scripts.push(script) };

  /**
   * A script is not found by its id, so each load gets as far as appending a new one, and scripts
   * keeps the whole history.
   */
  getElementById = (id: string) => (id === 'forethought-chat' ? chat : null);

  createElement = () => {
    const attributes: Record<string, string> = {};
    return Object.assign(attributes, {
      setAttribute: (name: string, value: string) => void (attributes[name] = value),
      addEventListener: () => {},
    });
  };

  /**
   * The target of an Event can't be assigned, so it is defined on the object itself.
   */
  click(target: string): void {
    this.dispatchEvent(Object.defineProperty(new Event('click'), 'target', { value: target }));
  }
}

let page = new Page();

beforeEach(() => {
  // Holds back the timer after which outside clicks are watched, so that a case decides when it
  // fires.
  vi.useFakeTimers();
  page = new Page();
  vi.stubGlobal('document', page);
  vi.stubGlobal('window', { Forethought, location: { origin: 'https://app.test' } });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('closes on a click outside, but not on the click that opened it', async () => {
  await createAppStore().dispatch(openSupportChat());
  // The timer hasn't fired yet, so this stands for the click that opened the chat.
  page.click('menu');
  expect(commands()).toEqual(['show', 'open']);

  vi.runAllTimers();
  page.click('inside');
  expect(commands()).toEqual(['show', 'open']);
  page.click('menu');
  expect(commands()).toEqual(['show', 'open', 'close']);
});

it('hides once the chat itself says that it was closed, and nobody else', async () => {
  await createAppStore().dispatch(openSupportChat());
  vi.runAllTimers();
  Forethought.mockClear();
  const tell = (origin: string, data: unknown) =>
    handleSupportChatMessage({ origin, data } as MessageEvent);
  // The right event from a foreign origin, then the right origin without data: neither may hide
  // the chat.
  tell('https://elsewhere.test', { event: 'forethoughtWidgetClosed' });
  tell('https://chat.test', null);
  expect(commands()).toEqual([]);

  tell('https://chat.test', { event: 'forethoughtWidgetClosed' });
  // The listener is gone by now, or this click would add a 'close'.
  page.click('menu');
  expect(commands()).toEqual(['hide']);
});

it('leaves a parent who writes alone, and then hears of the child that came meanwhile', async () => {
  const tellOf = (profiles: string) => updateSupportChat({ profiles } as SupportChatDetails);
  const children = () => page.scripts.map((script) => script['data-ft-Child-Profiles']);
  tellOf('Mila');
  await createAppStore().dispatch(openSupportChat());
  // The chat is open, so these details are kept without a second script.
  tellOf('Mila,Jonas');
  expect(children()).toEqual(['Mila']);

  const closed = { event: 'forethoughtWidgetClosed' };
  handleSupportChatMessage({ origin: 'https://chat.test', data: closed } as MessageEvent);
  expect(children()).toEqual(['Mila', 'Mila,Jonas']);
});

it('tells the devices that are known, one a line', () => {
  const phone = { name: 'Phone', platform: PLATFORM_ANDROID, version: '1.2' } as const;
  const other = { name: 'Box', platform: PLATFORM_UNKNOWN, version: '3' } as const;
  expect(formatSupportChatDevices([phone, undefined, other])).toBe(
    '\nAll devices:\n' +
      '- Name: Phone - Platform: android - Brevanta version: 1.2\n' +
      '- Name: Box - Platform: unknown - Brevanta version: 3\n',
  );
});

it('is taken away while the app is locked', async () => {
  // This case works with a full store, so the fake timers and the stubbed page are taken back
  // first.
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.stubGlobal('appShell', { platformId: 'android', plugins: {}, isReady: true });
  vi.spyOn(FEATURE_FLAG_REGISTRY.useSupportChatBot, 'isEnabled').mockReturnValue(true);
  const { store, service } = await createSandboxStore();
  await service.post('sandbox/features', { ai_chatbot: 'available' });
  await store.dispatch(loadInitialData());
  // Shown to be ready first, so that the lock alone explains the change below.
  expect(isSupportChatReady(store.getState())).toBe(true);
  store.dispatch(markAppLocked());
  expect(isSupportChatReady(store.getState())).toBe(false);
});
