import type { InAppBrowserEvents, InAppBrowserWindow } from '~/platform/plugins';

type EventName = keyof InAppBrowserEvents;
type Listener = (event: never) => void;

interface BrowserHost {
  readonly onShow: () => void;
  readonly onClose: () => void;
}

/** The app's hold on a page that it has opened, and the page's way to tell how it fares. */
export interface BrowserWindow extends InAppBrowserWindow {
  /** The page is there, and none of its own scripts has run yet. */
  readonly start: (url: string) => void;
  readonly stop: (url: string) => void;
}

export function createBrowserWindow({ onShow, onClose }: BrowserHost): BrowserWindow {
  const listeners = new Map<EventName, Set<Listener>>();
  let isOpen = true;
  let startedUrl = '';

  function emit<Name extends EventName>(name: Name, event: InAppBrowserEvents[Name]): void {
    for (const listener of listeners.get(name) ?? []) listener(event as never);
  }

  function start(url: string): void {
    startedUrl = url;
    emit('loadstart', { url });
  }

  return {
    show: onShow,
    close() {
      if (!isOpen) return;
      isOpen = false;
      onClose();
      emit('exit', {});
    },
    on(name, listener) {
      const known = listeners.get(name) ?? new Set();
      listeners.set(name, known.add(listener as Listener));
      return () => void known.delete(listener as Listener);
    },
    start,
    stop(url) {
      if (startedUrl !== url) start(url);
      startedUrl = '';
      if (isOpen) emit('loadstop', { url });
    },
  };
}
