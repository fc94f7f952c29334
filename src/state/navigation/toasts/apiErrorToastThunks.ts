import { APIError } from '~/api/errors';
import {
  API_ERROR_TYPE_ABORT,
  API_ERROR_TYPE_CLIENT,
  API_ERROR_TYPE_NETWORK,
  API_ERROR_TYPE_SERVER,
  API_ERROR_TYPE_TIMEOUT,
  API_ERROR_TYPE_UNAUTHORIZED,
} from '~/config/codes/signOn';
import { translate } from '~/config/translate';
import { addBreadcrumb, reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_WARNING } from './toastSlice';

interface ErrorTexts {
  readonly title: string;
  readonly text: string;
}

function describeError(error: unknown): ErrorTexts {
  switch (APIError.is(error) ? error.type : undefined) {
    case API_ERROR_TYPE_NETWORK:
    case API_ERROR_TYPE_TIMEOUT:
    case API_ERROR_TYPE_ABORT:
      return {
        title: translate('Whoops!'),
        text: translate("Something's gone wrong. Please check your connection and try again."),
      };
    case API_ERROR_TYPE_SERVER:
      return {
        title: translate('Something went wrong.'),
        text: translate("We're having technical issues, please try again in 5 minutes."),
      };
    case API_ERROR_TYPE_CLIENT:
      return {
        title: translate('Whoops!'),
        text: translate('This action is not allowed. Please contact our customer support team.'),
      };
    case API_ERROR_TYPE_UNAUTHORIZED:
      return {
        title: translate('Whoops!'),
        text: translate(
          "We can't seem to authorize the connection with our servers to get your data. Try again.",
        ),
      };
    default:
      return {
        title: translate('Whoops!'),
        text: translate('Something went wrong. Please try again.'),
      };
  }
}

/** Tells the parent that a request failed, and what helps. A fault of our own is also reported. */
export function showApiErrorToast(error: unknown): AppThunk {
  return (dispatch) => {
    if (APIError.isSessionEnded(error)) return;
    if (!APIError.is(error)) reportError(error);
    const { title, text } = describeError(error);
    dispatch(showToast(text, TOAST_ICON_WARNING, title));
  };
}

/** Ends a failed request where nobody else minds; with `rethrow`, the caller still learns of it. */
export function handleApiError(error: unknown, rethrow = false): AppThunk {
  return (dispatch) => {
    addBreadcrumb({
      category: 'api',
      message: 'handled API error',
      level: 'error',
      data: { error: String(error) },
    });
    dispatch(showApiErrorToast(error));
    if (rethrow) throw error;
  };
}
