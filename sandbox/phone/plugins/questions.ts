/*
 * Turns plugin calls into prompts handed to the host's ask, each with an answer callback that
 * settles the call. The dialog and biometric promises stay pending until that callback runs, while
 * the date picker reports through the caller's success and cancel functions.
 */
import type { Biometrics, DateTimePicker, Dialogs } from '~/platform/plugins';
import type { PhonePrompt } from '../phoneState';

interface QuestionHost {
  readonly ask: (prompt: PhonePrompt) => void;
  readonly stopAsking: () => void;
  readonly hasBiometrics: () => boolean;
}

/**
 * Used both as dismissedCode and in the rejection, so callers can tell a dismissal from a failed
 * recognition by comparing codes.
 */
const BIOMETRICS_DISMISSED = -108;
const BIOMETRICS_UNKNOWN = { code: -102, message: 'Authentication failed' };

/** The plugins that ask the parent something in the phone's own way. */
export function createQuestions({ ask, stopAsking, hasBiometrics }: QuestionHost) {
  const Dialogs: Dialogs = {
    alert: (message, title, button) =>
      new Promise((resolve) => {
        // Drops whatever the prompt answers with, since an alert has just one button.
        ask({ kind: 'dialog', title, message, buttons: [button], answer: () => resolve() });
      }),
    confirm: (message, title, buttons) =>
      new Promise((resolve) => {
        ask({ kind: 'dialog', title, message, buttons, answer: resolve });
      }),
  };

  const Biometrics: Biometrics = {
    dismissedCode: BIOMETRICS_DISMISSED,
    isAvailable: () => Promise.resolve(hasBiometrics()),
    prompt: ({ title, cancelButton }) =>
      new Promise((resolve, reject) => {
        const answer = (outcome: 'recognised' | 'unknown' | 'dismissed') => {
          if (outcome === 'recognised') resolve();
          else if (outcome === 'unknown') reject(BIOMETRICS_UNKNOWN);
          else reject({ code: BIOMETRICS_DISMISSED, message: 'Dismissed' });
        };
        ask({ kind: 'biometrics', title, cancelButton, answer });
      }),
  };

  const DateTimePicker: DateTimePicker = {
    show({ titleText: title, mode, date, okText, cancelText, success, cancel }) {
      // Null stands for no choice and leads to cancel; a Date goes to success.
      const answer = (chosen: Date | null) => (chosen ? success(chosen) : cancel());
      ask({ kind: 'date', title, mode, date, okText, cancelText, answer });
    },
    hide: stopAsking,
  };

  return { Dialogs, Biometrics, DateTimePicker };
}
