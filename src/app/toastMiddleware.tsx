import type { Middleware } from '@reduxjs/toolkit';
import { getReadingTime } from '~/kit/overlay/toast/readingTime';
import { ToastManager } from '~/kit/overlay/toast/toastManager';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import type { ToastDescriptor } from '~/state/navigation/toasts/toastSlice';

let isSuccessShown = false;

function deliver({ title, texts, type }: ToastDescriptor): void {
  const paragraphs = texts.map((text) => <p key={text}>{text}</p>);
  isSuccessShown = type === TOAST_ICON_TICK;
  const timeout = getReadingTime([title, ...texts].join(''));
  ToastManager.getInstance().send(title, paragraphs, type, undefined, undefined, timeout);
}

/** Draws the toasts that the store is asked to show, once the dispatch has ended. */
export const toastMiddleware: Middleware = () => (next) => (action) => {
  if (showToast.match(action)) setTimeout(deliver, 0, action.payload);
  // Over the next form, the success of the one before would read as its own.
  if (openDrawer.match(action) && isSuccessShown) ToastManager.getInstance().remove();
  return next(action);
};
