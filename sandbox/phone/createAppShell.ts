/*
 * Gives a page its own storage, a movable clock and an appShell object, then announces deviceready
 * once its document is parsed. It has to be installed before DOMContentLoaded, or the listener
 * never runs and isReady stays false.
 */
import type { ShellPlugins } from '~/platform/plugins';
import type { Shell, ShellEvent } from '~/platform/shell';
import { installAppClock } from './appClock';
import { createAppStorage } from './appStorage';
import type { PhoneSettings } from './phoneState';

interface AppShellOptions extends Pick<PhoneSettings, 'platform'> {
  readonly plugins: Partial<ShellPlugins>;
  readonly getClockOffset: () => number;
}

type AppWindow = Window & typeof globalThis;

export function fireShellEvent(app: Window, event: ShellEvent): void {
  // The event is built with the page's own Event class, so an instanceof check inside the page
  // holds.
  app.document.dispatchEvent(new (app as AppWindow).Event(event));
}

/** Makes a page the page of an installed app, before its own scripts run. */
export function installAppShell(app: Window, options: AppShellOptions): void {
  let isReady = false;
  const shell: Shell = {
    platformId: options.platform,
    plugins: options.plugins,
    // A getter, because a plain property would keep the false copied when the object was made.
    get isReady() {
      return isReady;
    },
  };

  // The browser's localStorage has no setter, so it must be redefined; assigning it, as is done
  // for appShell, would not work.
  Object.defineProperty(app, 'localStorage', { value: createAppStorage(options.platform) });
  installAppClock(app, options.getClockOffset);
  Object.assign(app, { appShell: shell });
  app.addEventListener('DOMContentLoaded', () => {
    // Set before the event, so that a deviceready listener already reads isReady as true.
    isReady = true;
    fireShellEvent(app, 'deviceready');
  });
}
