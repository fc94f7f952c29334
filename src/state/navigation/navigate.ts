/*
 * Turns a description of where to go into something to dispatch: a router request for pages of the
 * app, or a call that opens an address outside it. Callers build a NavigationAction, pass it to
 * the function that navigate returns and dispatch the result. Router requests are plain actions,
 * while public sites and maps give thunks, which look at the platform or the account's locale only
 * when dispatched. Maps get a different address for each mobile system.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { tenant } from '~/config/tenant';
import { setQueryParameter } from '~/config/text/urls';
import { openUrl, setLocationHref } from '~/platform/openUrl';
import { isIos } from '~/platform/platformId';
import { BrowserKind, getBrowserKind, getMobileOS, MobileOS } from '~/platform/userAgent';
import { getAccountLocale } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { goRoute, pushRoute, replaceRoute, type RouteTarget } from './history';

interface Position {
  readonly latitude: number;
  readonly longitude: number;
}

/** Where to go, inside the app or out of it. */
export type NavigationAction = { readonly event?: PreventableEvent } & (
  | { readonly type: 'inner' | 'inner:replace'; readonly src: RouteTarget }
  | { readonly type: 'inner:go'; readonly src: number }
  | { readonly type: 'location:href'; readonly src: string }
  | { readonly type: 'external'; readonly src: string; readonly target?: string }
  | { readonly type: 'external:public:site'; readonly src: string; readonly openInIOS?: boolean }
  | { readonly type: 'map:location'; readonly src: Position; readonly label?: string }
  | { readonly type: 'map:direction'; readonly src: Position }
);

interface PreventableEvent {
  preventDefault: () => void;
}

const { web_maps } = tenant.tenant.parents_app;

/**
 * On iOS nothing opens unless openInIOS is set; the thunk then just returns a void action to its
 * caller. Elsewhere the account's locale is added to the address.
 */
function openPublicSite(address: string, openInIOS = false): AppThunk<UnknownAction> {
  return (_dispatch, getState) =>
    isIos() && !openInIOS
      ? { type: 'void' }
      : openUrl(setQueryParameter(address, 'locale', getAccountLocale(getState())));
}

function openMapOnIos(query: string): UnknownAction {
  // There the browser opens the maps app only from its own page.
  return openUrl(`maps://?${query}`, getBrowserKind() === BrowserKind.Chrome ? '' : '_system');
}

function openMapLocation({ latitude, longitude }: Position, label = ''): UnknownAction {
  const position = `${latitude},${longitude}`;
  switch (getMobileOS()) {
    case MobileOS.Android:
      // The label is encoded because it is part of the query: 48.1, 11.5 and "At school" give
      // q=48.1,11.5(At%20school). The other two branches leave the label out.
      return openUrl(`geo://0,0?q=${position}(${encodeURIComponent(label)})`);
    case MobileOS.IOS:
      return openMapOnIos(`q=${position}`);
    default:
      return openUrl(`${web_maps.location_url}?q=${position}`);
  }
}

function openMapDirection({ latitude, longitude }: Position): UnknownAction {
  const destination = `destination=${latitude},${longitude}`;
  switch (getMobileOS()) {
    case MobileOS.Android:
      return openUrl(`${web_maps.directions_url}?api=1&${destination}`);
    case MobileOS.IOS:
      // Apple's map links take the destination as daddr, so the position is in the query twice.
      return openMapOnIos(`${destination}&daddr=${latitude},${longitude}`);
    default:
      return openUrl(`${web_maps.location_url}?${destination}`);
  }
}

/**
 * Gives what performs a navigation action when it is dispatched. With the event of a click, the
 * page does nothing else with that click.
 */
export function navigate(event?: PreventableEvent) {
  return (action: NavigationAction): UnknownAction | AppThunk<UnknownAction> => {
    // An event in the action goes before the one given to navigate. This runs when the action is
    // passed in, not on dispatch, so call it while the click is still being handled.
    (action.event ?? event)?.preventDefault();
    switch (action.type) {
      case 'inner':
        return pushRoute(action.src);
      case 'inner:replace':
        return replaceRoute(action.src);
      case 'inner:go':
        return goRoute(action.src);
      case 'location:href':
        return setLocationHref(action.src);
      case 'external':
        return openUrl(action.src, action.target);
      case 'external:public:site':
        return openPublicSite(action.src, action.openInIOS);
      case 'map:location':
        // The wrapper delays the choice of the maps address, and the opening, until dispatch.
        return () => openMapLocation(action.src, action.label);
      case 'map:direction':
        return () => openMapDirection(action.src);
      default:
        // The union's types are all handled above, so only a value that escaped type checking gets
        // here. Its click has been prevented by then.
        throw new Error('Navigation type not defined.');
    }
  };
}

/** Opens a page of the app, or puts it in the place of the one that is open. */
export function goTo(src: RouteTarget, isReplacing = false) {
  return navigate()({ type: isReplacing ? 'inner:replace' : 'inner', src });
}
