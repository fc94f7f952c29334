import type { UnknownAction } from '@reduxjs/toolkit';
import { useCallback, useEffect, useRef, useState } from 'react';
import { translate } from '~/config/translate';
import type { AlertReadStatus } from '~/state/alerts/alertDetailsSlice';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showToast, TOAST_ICON_WARNING } from '~/state/navigation/toasts/toastSlice';

interface AlertLoad {
  /** Asks for the alert; nothing when the drawer was not told which one. */
  readonly createRequest: () => UnknownAction | undefined;
  /** Of the alert that was asked for last. */
  readonly status: AlertReadStatus;
  /** What has come before stays, though it can't be had anew. */
  readonly isKnown: boolean;
  readonly onFailure: () => void;
}

/** Loads an alert when its drawer opens. Without one to show, says so and leads back. */
export function useAlertLoad({ createRequest, status, isKnown, onFailure }: AlertLoad): void {
  const dispatch = useAppDispatch();
  const [request] = useState(createRequest);
  // Until this one loads, the status is that of the alert before.
  const isUnderWay = useRef(false);

  const giveUp = useCallback(() => {
    const texts = [translate('Something went wrong.'), translate('Please try again.')];
    dispatch(showToast(texts, TOAST_ICON_WARNING));
    onFailure();
  }, [dispatch, onFailure]);

  useEffect(() => {
    if (request) dispatch(request);
    else giveUp();
  }, [dispatch, request, giveUp]);

  useEffect(() => {
    if (status === 'error' && isUnderWay.current && !isKnown) giveUp();
    isUnderWay.current = status === 'loading';
  }, [status, isKnown, giveUp]);
}
