import type { Dialogs } from './plugins';
import type { Shell } from './shell';

/** The browser's own dialogs have neither a title nor words for their buttons. */
function joinTexts(title: string, message: string): string {
  return [title, message].filter(Boolean).join('\n\n');
}

const dialogs: Dialogs = {
  alert(message, title) {
    window.alert(joinTexts(title, message));
    return Promise.resolve();
  },
  confirm(message, title) {
    return Promise.resolve(window.confirm(joinTexts(title, message)) ? 1 : 2);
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
