import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';

/** How the session was obtained. */
export const ACCESS_TYPE = {
  AuthCode: 0,
  QueryParams: 1,
  LocalStorage: 2,
  HostEmbedded: 3,
} as const;
type AccessType = (typeof ACCESS_TYPE)[keyof typeof ACCESS_TYPE];

export interface AppState {
  readonly isFetching: boolean;
  readonly isReloading: boolean;
  readonly isLoadingInitialData: boolean;
  readonly reloadError: string;
  readonly isContentHidden: boolean;
  readonly accessType: AccessType;
  readonly loadedRoot: boolean;
  readonly openedFromBackground: boolean;
  readonly sentToBackground: boolean;
  readonly isLoggingOut: boolean;
  readonly isKeyboardVisibleAtPlaces: boolean;
  readonly isDataFetched: boolean;
  readonly ssoStatusFailed: boolean;
  readonly isRedirectingToSSOLogin: boolean;
  readonly locale: string | undefined;
}

export const reloadRequested = createAction('RELOAD_REQUEST');
export const reloadReceived = createAction('RELOAD_RECEIVE');
export const reloadFailed = createAction<string>('RELOAD_ERROR');
export const requestFetchData = createAction('REQUEST_FETCH_DATA');
export const receiveData = createAction('RECEIVE_DATA');
export const initialDataLoadStarted = createAction('START_LOADING_INITIAL_DATA');
export const initialDataLoadFinished = createAction('FINISHED_LOADING_INITIAL_DATA');
export const setContentHidden = createAction<boolean>('SET_CONTENT_HIDDEN');
export const setAccessType = createAction<AccessType>('SET_ACCESS_TYPE');
export const setLoadedRoot = createAction<boolean>('SET_LOADED_ROOT');
/** After a brief absence, what the app knows is as good as if it had stayed open. */
export const setOpenedFromBackground = createAction(
  'SET_OPENED_FROM_BACKGROUND',
  (isOpened: boolean, { isBrief = false } = {}) => ({ payload: isOpened, meta: { isBrief } }),
);
export function isReturnAfterAWhile(action: UnknownAction): boolean {
  return setOpenedFromBackground.match(action) && action.payload && !action.meta.isBrief;
}
export const setSentToBackground = createAction<boolean>('SET_SENT_TO_BACKGROUND');
export const setIsLoggingOut = createAction('SET_IS_LOGGING_OUT');
/** The service takes this session back; a flow answers by signing out. */
export const sessionRefreshDenied = createAction('SESSION_REFRESH_DENIED');
/** So it does for a parent who was removed from the family. Nothing has failed then. */
export const familyAccessLost = createAction('FAMILY_ACCESS_LOST');
export const setKeyboardVisibleAtPlaces = createAction<boolean>('SET_KEYBOARD_VISIBLE');
export const setIsDataFetched = createAction<boolean>('IS_DATA_FETCHED');
export const setSsoStatusFailed = createAction<boolean>('SSO_STATUS');
export const setRedirectingToSsoLogin = createAction<boolean>('SET_IS_REDIRECTING_TO_SSO_LOGIN');
export const setLocale = createAction<string>('SET_LOCALE');

const defaultState: AppState = {
  isFetching: false,
  isReloading: false,
  isLoadingInitialData: true,
  reloadError: '',
  isContentHidden: true,
  accessType: ACCESS_TYPE.LocalStorage,
  loadedRoot: false,
  openedFromBackground: false,
  sentToBackground: false,
  isLoggingOut: false,
  isKeyboardVisibleAtPlaces: false,
  isDataFetched: false,
  ssoStatusFailed: false,
  isRedirectingToSSOLogin: false,
  locale: undefined,
};

const { assign, keepIn } = caseReducersOf<AppState>();

export const appReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(reloadRequested, assign({ isReloading: true, reloadError: '' }))
    .addCase(reloadReceived, assign({ isReloading: false }))
    .addCase(reloadFailed, (state, { payload }) => ({
      ...state,
      isReloading: false,
      reloadError: payload,
    }))
    .addCase(requestFetchData, assign({ isFetching: true }))
    .addCase(receiveData, assign({ isFetching: false }))
    .addCase(initialDataLoadStarted, assign({ isLoadingInitialData: true }))
    .addCase(initialDataLoadFinished, assign({ isLoadingInitialData: false }))
    .addCase(setContentHidden, keepIn('isContentHidden'))
    .addCase(setAccessType, keepIn('accessType'))
    .addCase(setLoadedRoot, keepIn('loadedRoot'))
    .addCase(setOpenedFromBackground, keepIn('openedFromBackground'))
    .addCase(setSentToBackground, keepIn('sentToBackground'))
    .addCase(setIsLoggingOut, assign({ isLoggingOut: true }))
    .addCase(setKeyboardVisibleAtPlaces, keepIn('isKeyboardVisibleAtPlaces'))
    .addCase(setIsDataFetched, keepIn('isDataFetched'))
    .addCase(setSsoStatusFailed, keepIn('ssoStatusFailed'))
    .addCase(setRedirectingToSsoLogin, keepIn('isRedirectingToSSOLogin'))
    .addCase(setLocale, keepIn('locale'));
});
