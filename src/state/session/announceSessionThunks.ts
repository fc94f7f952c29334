import { isBrowser } from '~/platform/platformId';
import { trackApplicationOpened, trackOpenedParWeb } from '~/observers/helpers/appOpened';
import { DATA_LAYER_EVENT, initTagManager, pushDataLayerEvent } from '~/observers/tagManager';
import { identifyUser } from '~/observers/track';
import { setGaDefaultLabel } from '~/observers/webAnalytics';
import { getAccount, getAccountLocale } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { isOpenedFromBackground } from './appSelectors';

/** Tells the services that count visits who has come. */
export function announceSession(): AppThunk {
  return (_dispatch, getState) => {
    const { id, uid } = getAccount(getState());
    identifyUser(uid);
    setGaDefaultLabel(id);
    if (isBrowser()) trackOpenedParWeb();
    else trackApplicationOpened({ fromBackground: isOpenedFromBackground(getState()) });
    initTagManager(uid, getAccountLocale(getState()));
    pushDataLayerEvent(DATA_LAYER_EVENT.AccountLoggedIn, { accountLogged: true });
  };
}
