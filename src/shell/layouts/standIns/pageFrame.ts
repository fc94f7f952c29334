import { PROFILES_LIST_PATH } from '~/config/screens/paths';
import type { RootState } from '~/state/core/rootState';
import {
  getActiveNavSection,
  getPathnameWithoutModal,
  isPageWithinSection,
} from '~/state/navigation/routingSelectors';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';

/** What stands around a page: the family's frame, that of a child's section, or of a page below one. */
type PageFrame =
  | 'family'
  | 'children'
  | 'locator'
  | 'belowFamily'
  | 'dashboard'
  | 'belowDashboard'
  | 'timeline'
  | 'rules'
  | 'belowRules'
  | 'more';

/** Tells the frame from the address alone, before anything of the page is there. */
export function getPageFrame(state: RootState): PageFrame {
  const pathname = getPathnameWithoutModal(state);
  if (pathname === PROFILES_LIST_PATH) return 'children';
  if (/^\/familyLocator(?:\/install-app)?$/.test(pathname)) return 'locator';
  if (getCurrentProfileId(state) === null) {
    return /^\/(?:devices|account-(?:settings|security|more)|familyLocator)\b/.test(pathname)
      ? 'belowFamily'
      : 'family';
  }
  if (isPageWithinSection(state)) return 'belowRules';
  const isBelowDashboard = /^\/profiles\/\d+\/(?:screen-time|add-device)\b/.test(pathname);
  return isBelowDashboard ? 'belowDashboard' : getActiveNavSection(state);
}
