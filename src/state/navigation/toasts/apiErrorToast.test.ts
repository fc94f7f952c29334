import type { Middleware } from '@reduxjs/toolkit';
import { expect, it, vi } from 'vitest';
import { APIError, STATUS_NETWORK_ERROR } from '~/api/errors';
import { installReporter } from '~/platform/report';
import { createStoreWithFlows } from '~/state/core/testStore';
import { handleApiError } from './apiErrorToastThunks';

it('a failure is told to the parent, and also to the caller who wants to know', () => {
  const reportError = vi.fn();
  installReporter({ reportError, addBreadcrumb: vi.fn() });
  const toasts: unknown[] = [];
  const keepToasts: Middleware = () => (next) => (action) => {
    toasts.push(action);
    return next(action);
  };
  const { dispatch } = createStoreWithFlows([], [keepToasts]);
  toasts.length = 0;
  const failure = { status: STATUS_NETWORK_ERROR, statusText: 'offline' };
  const offline = new APIError(failure, 'places', 'GET');

  dispatch(handleApiError(offline));
  expect(() => dispatch(handleApiError(offline, true))).toThrow(offline);
  const toast = { type: 'SHOW_TOAST', payload: { title: 'Whoops!' } };
  expect(toasts.filter((action) => typeof action === 'object')).toMatchObject([toast, toast]);
  expect(reportError).not.toHaveBeenCalled();
});
