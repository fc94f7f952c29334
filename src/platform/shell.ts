import { createBrowserShell } from './browser';
import type { ShellPlugins } from './plugins';

/** What hosts the page: the web view of the phone's app, or the browser itself. */
export interface Shell {
  readonly platformId: string;
  readonly plugins: Partial<ShellPlugins>;
  /** True from the moment of "deviceready", for those who start listening later. */
  readonly isReady: boolean;
  /** Set when there is no page at all: no event will ever come. */
  readonly mock?: true;
}

export type ShellEvent = 'deviceready' | 'pause' | 'resume' | 'backbutton';

declare global {
  var appShell: Shell | undefined;
}

function createShell(): Shell {
  if (typeof document === 'undefined') {
    return { platformId: 'browser', plugins: {}, isReady: false, mock: true };
  }
  return createBrowserShell();
}

/** The web view installs its shell before the app's script runs; a plain page gets its own here. */
export function getShell(): Shell {
  globalThis.appShell ??= createShell();
  return globalThis.appShell;
}

export function getPlugin<Name extends keyof ShellPlugins>(
  name: Name,
): ShellPlugins[Name] | undefined {
  return getShell().plugins[name];
}

/** Listens to an event of the shell and gives the function that stops listening. */
export function onShellEvent(event: ShellEvent, listener: () => void): () => void {
  const shell = getShell();
  if (shell.mock) return () => {};
  if (event === 'deviceready' && shell.isReady) {
    const timer = setTimeout(listener);
    return () => clearTimeout(timer);
  }
  document.addEventListener(event, listener);
  return () => document.removeEventListener(event, listener);
}
