import { decamelizeKeys } from '~/config/text/keyCase';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick, trackEvent } from '~/observers/track';

export function trackFastWizardCompleted(properties: object): void {
  trackEvent(EventNames.FastWizardCompleted, decamelizeKeys(properties));
}

/** A new routine has an id of its own before it is saved, by which earlier clicks know it. */
export function trackSaveNewRoutine(
  routineUid: string,
  tempRoutineUid: string,
  basedOn = 'custom',
): void {
  const options = { routineUid, tempRoutineUid, basedOn };
  trackButtonClick(GenericPageNames.RoutinesList, ButtonNames.SaveNewRoutine, format({ options }));
}
