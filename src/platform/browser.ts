import type { Dialogs } from './plugins';
import type { Shell } from './shell';

const dialogs: Dialogs = {
  alert(message) {
    window.alert(message);
    return Promise.resolve();
  },
  confirm(message) {
    return Promise.resolve(window.confirm(message) ? 1 : 2);
  },
};

/** The shell of a plain web page: the browser's own dialogs, and ready as soon as the app listens. */
export function createBrowserShell(): Shell {
  const shell = { platformId: 'browser', plugins: { Dialogs: dialogs }, isReady: false };
  setTimeout(() => {
    shell.isReady = true;
    document.dispatchEvent(new Event('deviceready'));
  });
  return shell;
}
