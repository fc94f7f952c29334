/*
 * Hands the parent's id and locale from the state to each visit-counting service in turn, inside
 * one safeCall; the boot dispatches it once the account has been loaded, as both values are read
 * from there.
 */
import { isBrowser } from '~/platform/platformId';
import { trackApplicationOpened, trackOpenedParWeb } from '~/observers/helpers/appOpened';
import { DATA_LAYER_EVENT, initTagManager, pushDataLayerEvent } from '~/observers/tagManager';
import { startInAppMessaging } from '~/observers/inAppMessaging';
import { safeCall } from '~/observers/safeCall';
import { getAccount, getAccountLocale } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { isOpenedFromBackground } from '~/state/session/appSelectors';

/** Tells the services that count visits who has come. No fault of theirs may end the session. */
export function announceSession(): AppThunk {
  return safeCall((_dispatch, getState) => {
    const { uid } = getAccount(getState());
    // A page load counts as a web visit, while an app start also tells whether the app came back
    // from the background.
    if (isBrowser()) trackOpenedParWeb();
    else trackApplicationOpened({ fromBackground: isOpenedFromBackground(getState()) });
    initTagManager(uid, getAccountLocale(getState()));
    // The event follows initTagManager, so the tag manager already has the id and locale when the
    // login arrives.
    pushDataLayerEvent(DATA_LAYER_EVENT.AccountLoggedIn, { accountLogged: true });
    startInAppMessaging(uid);
  });
}
