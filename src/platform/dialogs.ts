/*
 * Shows the shell's dialogs and turns the number of the pressed button into an answer.
 */
import { getPlugin } from './shell';

/**
 * Both answers are symbols and so truthy: callers have to compare with CONFIRM_YES, not merely
 * test for an answer.
 */
export const CONFIRM_YES = Symbol('yes');
export const CONFIRM_NO = Symbol('no');
type ConfirmAnswer = typeof CONFIRM_YES | typeof CONFIRM_NO | undefined;

/** Asks with the phone's own dialog; a dialog that was dismissed gives no answer. */
export async function showConfirmDialog(
  title: string,
  message: string,
  buttons: readonly [yes: string, no: string],
): Promise<ConfirmAnswer> {
  // Without the plugin this is undefined, which ends like a dismissal: no answer.
  const pressed = await getPlugin('Dialogs')?.confirm(message, title, buttons);
  if (pressed === 1) return CONFIRM_YES;
  return pressed === 2 ? CONFIRM_NO : undefined;
}

export async function showAlertDialog(
  title: string,
  message: string,
  button: string,
): Promise<void> {
  await getPlugin('Dialogs')?.alert(message, title, button);
}
