import type { Middleware } from '@reduxjs/toolkit';
import { BASE_ROUTE } from '~/config/screens/paths';
import { getReadingTime } from '~/kit/overlay/toast/readingTime';
import { ToastManager } from '~/kit/overlay/toast/toastManager';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { routerLocationChanged } from '~/state/navigation/history';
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
  const isStale = openDrawer.match(action) && isSuccessShown;
  // Over the lock, it would name a child to whoever holds the phone.
  const isLocking =
    routerLocationChanged.match(action) && action.payload.pathname === BASE_ROUTE.lockScreen;
  if (isStale || isLocking) ToastManager.getInstance().remove();
  return next(action);
};
