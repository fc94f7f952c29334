/*
 * Puts the children's names into two translated texts, one for who is paused and one for who or
 * what is not. A child with a partial pause appears in both, the second time with the devices left
 * out of it.
 */
import { joinNames } from '~/config/text/languageForms';
import { translate } from '~/config/translate';
import type { RootState } from '~/state/core/rootState';
import {
  getDevicesOfPartialPause,
  isProfileInternetPaused,
} from '~/state/now/pause/internetPauseSelectors';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { getProfileStatusRecord } from '~/state/profiles/profileStatusSelectors';
import { hasDevice } from './familyPauseStatus';

/**
 * Who is paused, and who or what is not. Of the children `knownAsPaused`, the store may lack the
 * pause. A text is missing when it would name nobody.
 */
export function describeWhoIsPaused(state: RootState, knownAsPaused: readonly number[] = []) {
  const children = getProfiles(state)
    .filter(({ id }) => {
      // A child of unknown status stays in; one known to have no device is left out of both texts.
      const status = getProfileStatusRecord(state, id);
      return !status || hasDevice(status);
    })
    .map(({ id, name }) => ({
      name,
      isPaused: knownAsPaused.includes(id) || isProfileInternetPaused(state, id),
      others: getDevicesOfPartialPause(state, id).others,
    }));
  const paused = children.filter(({ isPaused }) => isPaused).map(({ name }) => name);
  // An unpaused Mia and a paused Ben whose tablet is left out give "Mia" and "Ben (tablet)".
  const others = children.flatMap((child) => {
    if (!child.isPaused) return [child.name];
    return child.others.length > 0 ? [`${child.name} (${joinNames(child.others)})`] : [];
  });
  // Each text is false rather than empty when it has no names, so callers have to filter it.
  return {
    paused: paused.length > 0 && translate('Paused: {{names}}', { names: joinNames(paused) }),
    others: others.length > 0 && translate('Not paused: {{names}}', { names: joinNames(others) }),
  };
}
