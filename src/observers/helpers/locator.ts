/*
 * Tracks clicks around locations and places. Requests for the last location share one button name,
 * so the page and the `view` option tell where they came from.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { LocationViews } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick, trackEvent } from '~/observers/track';

type ProfileId = string | number;

export function trackDirectionsClick(view: LocationViews): void {
  trackEvent(EventNames.ClickedDirections, { view });
}

/** Takes a flag for each field of the place: whether it was changed. */
export function trackPlaceUpdate(changes: Readonly<Record<string, boolean>>): void {
  // True as soon as one field was changed, and false for an empty record. The flags are spread
  // after it, so a field called `update_place` would override the result.
  const hasChanged = Object.values(changes).some(Boolean);
  trackEvent(EventNames.ClickedPlaceUpdate, { update_place: hasChanged, ...changes });
}

export function trackTimelineLastLocationRequest(profileId: ProfileId): void {
  // The view is fixed here, as the timeline has just one; the family locator passes its own.
  const options = { profileId, view: LocationViews.KidLocations };
  trackButtonClick(GenericPageNames.Timeline, ButtonNames.RequestLastLocation, format({ options }));
}

export function trackFamilyLocatorLastLocationRequest(
  view: LocationViews,
  profileId: ProfileId | null = null,
): void {
  // Without a profile the id goes into the options as null.
  const options = { profileId, view };
  trackButtonClick(
    GenericPageNames.FamilyLocator,
    ButtonNames.RequestLastLocation,
    format({ options }),
  );
}

export function trackDownloadDaduvazUzaClick(options: object): void {
  trackButtonClick(
    GenericPageNames.FamilyLocatorDesktopBlocked,
    ButtonNames.DownloadParentsApp,
    format({ options }),
  );
}
