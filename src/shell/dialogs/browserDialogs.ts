import type { Dialogs } from '~/platform/plugins';
import { getShell } from '~/platform/shell';
import type { RouterHistory } from '~/state/navigation/history';

/**
 * Lets the app itself ask where no phone does it. A browser's own question has other words on its
 * buttons, and within another page, or once the parent is tired of it, the browser answers alone.
 */
export function installBrowserDialogs(history: Pick<RouterHistory, 'listen'>): void {
  const { plugins } = getShell();
  const { Dialogs: plain } = plugins;
  if (!plain) return;
  const asked = new Set<string>();

  async function ask(
    question: { readonly title: string; readonly message: string; buttons: readonly string[] },
    askPlainly: () => Promise<number>,
  ): Promise<number> {
    // A second tap, while the first one's question is still to come.
    if (asked.has(question.message)) return 0;
    asked.add(question.message);
    try {
      const { showQuestion } = await import('./showQuestion');
      return await showQuestion(question, history);
    } catch {
      return await askPlainly();
    } finally {
      asked.delete(question.message);
    }
  }

  const dialogs: Dialogs = {
    confirm: (message, title, buttons) =>
      ask({ title, message, buttons }, () => plain.confirm(message, title, buttons)),
    alert: async (message, title, button) => {
      await ask({ title, message, buttons: [button] }, async () => {
        await plain.alert(message, title, button);
        return 1;
      });
    },
  };
  plugins.Dialogs = dialogs;
}
