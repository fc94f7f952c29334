/*
 * Maps route parameters to one of a fixed set of screens, whose text values are the identifiers
 * that callers compare.
 */
import type { RouteParams } from '~/state/navigation/routingSlice';

/** What the locator shows below, or all over, its map. */
export const FAMILY_LOCATOR_SCREEN = {
  ProfilesList: 'Profiles List',
  KidTimeline: 'Kid Timeline',
  MaximizedMap: 'Maximized Map',
  AddPlace: 'Add Place',
  AddNewPlace: 'Add New Place',
  EditPlace: 'Edit Place',
} as const;
export type FamilyLocatorScreen =
  (typeof FAMILY_LOCATOR_SCREEN)[keyof typeof FAMILY_LOCATOR_SCREEN];

export const FAMILY_LOCATOR_ACTION = {
  addPlace: 'addPlace',
  editPlace: 'editPlace',
  fullMap: 'fullMap',
} as const;

const PLACE_SCREENS: readonly FamilyLocatorScreen[] = [
  FAMILY_LOCATOR_SCREEN.AddPlace,
  FAMILY_LOCATOR_SCREEN.AddNewPlace,
  FAMILY_LOCATOR_SCREEN.EditPlace,
];

export function isPlaceScreen(screen: FamilyLocatorScreen): boolean {
  return PLACE_SCREENS.includes(screen);
}

/** Nothing for an address that the app never makes. */
export function resolveFamilyLocatorScreen({
  profileId,
  action,
}: RouteParams): FamilyLocatorScreen | undefined {
  // The place actions are checked before the profile id, since both work with or without a child.
  if (action === FAMILY_LOCATOR_ACTION.editPlace) return FAMILY_LOCATOR_SCREEN.EditPlace;
  if (action === FAMILY_LOCATOR_ACTION.addPlace) {
    return profileId ? FAMILY_LOCATOR_SCREEN.AddPlace : FAMILY_LOCATOR_SCREEN.AddNewPlace;
  }
  // From here on a child is needed: without one, even fullMap or an unknown action gives the list
  // of profiles.
  if (!profileId) return FAMILY_LOCATOR_SCREEN.ProfilesList;
  if (action === FAMILY_LOCATOR_ACTION.fullMap) return FAMILY_LOCATOR_SCREEN.MaximizedMap;
  // With a child, no action means the timeline. An action not handled above gives undefined, which
  // callers must deal with.
  return action ? undefined : FAMILY_LOCATOR_SCREEN.KidTimeline;
}
