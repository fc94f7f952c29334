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
  | 'dashboard'
  | 'belowDashboard'
  | 'timeline'
  | 'rules'
  | 'belowRules'
  | 'more';

/** Tells the frame from the address alone, before anything of the page is there. */
export function getPageFrame(state: RootState): PageFrame {
  if (getCurrentProfileId(state) === null) return 'family';
  if (isPageWithinSection(state)) return 'belowRules';
  const isBelowDashboard = /^\/profiles\/\d+\/(?:screen-time|add-device)\b/.test(
    getPathnameWithoutModal(state),
  );
  return isBelowDashboard ? 'belowDashboard' : getActiveNavSection(state);
}
