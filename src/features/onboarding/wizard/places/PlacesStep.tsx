/*
 * Lets a parent save a home and a school address as wizard step, or lists the places that exist
 * already. Two drafts live in local state: each card reports its changes into them, and
 * getPlaceError reads all of them together, because one address can't serve twice. Pressing next
 * first stops at text without a chosen suggestion, and otherwise hands the save thunk to
 * confirmRulesWizardStep. That thunk writes every outcome back into its draft, so a saved place
 * turns into a plain row while a failed one keeps its field and its error.
 */
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { translate } from '~/config/translate';
import { StepFrame, type StepProps } from '~/features/onboarding/wizard/StepFrame';
import { StepIntro } from '~/features/onboarding/wizard/StepIntro';
import { announce } from '~/kit/announce';
import { IconType } from '~/kit/icons/iconType';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getPlaces } from '~/state/places/placeSelectors';
import { refreshPlaceSessionToken } from '~/state/places/placesSlice';
import { confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import { PlaceAddressSearchCard } from './PlaceAddressSearchCard';
import {
  findRepeatedPlace,
  getPlaceError,
  getPlaceName,
  isAddressOpen,
  NO_PLACES,
  type PlaceDraft,
} from './placeDraft';
import { savePlaces } from './placeStepThunks';
import { SavedPlacesList } from './SavedPlacesList';
import { askForSuggestion } from './usePlaceSuggestions';
import './PlacesStep.css';

function usePlaceDrafts() {
  const [drafts, setDrafts] = useState(NO_PLACES);
  // Works from the state React passes in, not from the drafts of this render, so several calls in
  // a row, as in the loops below, add up instead of undoing each other.
  const change = (key: PlaceDraft['key'], changes: Partial<PlaceDraft>) =>
    setDrafts((known) =>
      known.map((draft) => (draft.key === key ? { ...draft, ...changes } : draft)),
    );

  /** True once all places are saved that have an address. */
  const save = (): AppThunk<Promise<boolean>> => async (dispatch) => {
    const chosen = drafts.flatMap((draft) => {
      const { key, placeId, isSaved } = draft;
      // The repeated draft is found by identity, so only the second one drops out: with the same
      // placeId in both, Home is sent and School is skipped.
      const isSkipped = placeId === null || isSaved || draft === findRepeatedPlace(drafts);
      return isSkipped ? [] : [{ key, name: getPlaceName(key), placeId }];
    });
    const errors = await dispatch(savePlaces(chosen));
    // The outcomes come in the order of chosen, not of drafts, so the key has to be taken from
    // chosen. Once isSaved is set, a second attempt leaves that place out and can't create it
    // twice.
    chosen.forEach(({ key }, index) => {
      const error = errors[index] ?? null;
      change(key, { error, isSaved: error === null });
    });
    // With nothing chosen the list is empty and this is true, so a parent may pass the step
    // without any address.
    return errors.every((error) => error === null);
  };
  return { drafts, change, save };
}

/** The places of which the parents want to know when their children come and go. */
export function PlacesStep(frame: StepProps) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  // What this step adds must not take the place of its fields.
  const [places] = useState(() => getPlaces(store.getState()));
  const { drafts, change, save } = usePlaceDrafts();
  const hasPlaces = places.length > 0;

  // The void keeps the effect from returning what dispatch gives, which React would take for a
  // cleanup function.
  useEffect(() => void dispatch(refreshPlaceSessionToken()), [dispatch]);

  const confirm = () => {
    // An address that was only typed is left out on the second press: by then the parent knows.
    const untold = drafts.filter((draft) => isAddressOpen(draft) && !draft.isLeftOut);
    // Setting isLeftOut takes the draft out of this filter on the next press. Each open field gets
    // its own error, but the message is announced only once.
    for (const { key } of untold) change(key, { error: askForSuggestion(), isLeftOut: true });
    if (untold.length > 0) announce(askForSuggestion());
    else void dispatch(confirmRulesWizardStep('LocationPlaceAlerts', save));
  };

  return (
    <StepFrame
      {...frame}
      step="LocationPlaceAlerts"
      title={translate('Add key places')}
      hasContinueLater={false}
      onNext={confirm}
    >
      <StepIntro
        picture={<RoutineIcon icon={IconType.mapMarkerAlt} size="xlarge" color="secondary" />}
        title={translate('Place alerts')}
      >
        {hasPlaces
          ? translate(
              'Here are your saved locations. To add more, please go to your Family Locator on the app.',
            )
          : translate(
              "Save key places and get real-time updates when your child's device arrives or leaves.",
            )}
      </StepIntro>
      <div className="par-places-step">
        {hasPlaces && <SavedPlacesList places={places} />}
        {!hasPlaces &&
          drafts.map((draft) =>
            draft.isSaved ? (
              <SavedPlacesList
                key={draft.key}
                places={[{ uid: draft.key, name: getPlaceName(draft.key), address: draft.text }]}
              />
            ) : (
              <PlaceAddressSearchCard
                key={draft.key}
                draft={draft}
                errorMessage={getPlaceError(draft, drafts)}
                onChange={(changes) => change(draft.key, changes)}
              />
            ),
          )}
      </div>
    </StepFrame>
  );
}
