/*
 * Sends tracking events for profile edits, unlinked students and clicks on account deletion. Of a
 * profile edit it tells which fields differ, not what they contain.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import type { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick, trackEvent } from '~/observers/track';

interface Profile {
  readonly name: string;
  readonly gender: string;
  /**
   * Compared as text: going from null to a date counts as an update, null to null does not.
   */
  readonly birthDate: string | null;
  readonly pictureUrl: string | null;
}

/**
 * Both outcomes send the same event, told apart by `attempt_successful`. If only the name was
 * edited, `name_was_updated` is true and the other three are false.
 */
function createProfileUpdateTracker(hasSucceeded: boolean) {
  return (before: Profile, after: Profile): void =>
    trackEvent(EventNames.ProfileUpdateAttempt, {
      attempt_successful: hasSucceeded,
      name_was_updated: before.name !== after.name,
      gender_was_updated: before.gender !== after.gender,
      birth_date_was_updated: before.birthDate !== after.birthDate,
      avatar_was_updated: before.pictureUrl !== after.pictureUrl,
    });
}

export const trackProfileUpdateSucceeded = createProfileUpdateTracker(true);
export const trackProfileUpdateFailed = createProfileUpdateTracker(false);

export function trackStudentUnlinked(screen: string, { id }: { id: number }): void {
  trackEvent(EventNames.StudentUnlinked, { screen, profile_id: id });
}

export function trackDeleteAccountClick(page: GenericPageNames): void {
  trackButtonClick(page, ButtonNames.DeleteAccount);
}
