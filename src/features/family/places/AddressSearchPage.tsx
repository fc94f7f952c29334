/*
 * Lets a parent type an address and choose one of the suggestions for the place form. The typed
 * text lives in a form of its own, while the search string and the results live in the store.
 * Typing schedules a search after a pause, the results component reads the outcome from the store,
 * and pressing a row dispatches the choice. Clearing the field empties the search again.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { announce } from '~/kit/announce';
import { useDelayedCall } from '~/kit/inputs/useDelayedCall';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { List } from '~/kit/lists/List';
import { Text } from '~/kit/text/Text';
import { isBrowser } from '~/platform/platformId';
import { getPlugin } from '~/platform/shell';
import { TitleWithBackAction } from '~/shell/chrome/titles/TitleWithBackAction';
import { ClearableFormTextField } from '~/shell/forms/ClearableFormTextField';
import { AccountLevelAdaptableContentLayout } from '~/shell/layouts/AccountLevelAdaptableContentLayout';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm } from '~/state/core/form/useForm';
import { goBack } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { describeAddressCount } from '~/state/places/addressSearch';
import {
  ADDRESS_SEARCH_FORM,
  chooseAddress,
  clearAddressSearch,
  searchAddress,
} from '~/state/places/addressSearchThunks';
import {
  getAddressSearchResults,
  getAddressSearchString,
  hasPlacesSearchToken,
  isFetchingAddresses,
} from '~/state/places/placeSelectors';
import { refreshPlaceSessionToken } from '~/state/places/placesSlice';
import { PlaceRow } from './PlaceRow';
import './AddressSearchPage.css';

/**
 * Waiting for a pause in typing spares a request for each letter.
 */
const TYPING_PAUSE_MS = 600;
/**
 * Shared by the field and the effect that focuses it, so both must use the same id.
 */
const FIELD_ID = 'addressSearchField';
const NO_TEXT = { name: '' };

function NoResults({ searchString }: { readonly searchString: string }) {
  return (
    <div className="par-address-search__nothing">
      <Text renderAs="p">
        {translate('No results for {1}"{{searchString}}"{/1}.', { searchString, 1: renderStrong })}
      </Text>
      <Text renderAs="p">{translate('Try with another address.')}</Text>
    </div>
  );
}

/**
 * Works from the store alone: null results stand for a failed search, and an empty array for one
 * that found nothing. The two must stay apart, because the first offers a retry and the second
 * asks for another address.
 */
function AddressResults() {
  const dispatch = useAppDispatch();
  const searchString = useSelector(getAddressSearchString);
  const results = useSelector(getAddressSearchResults);
  const isFetching = useSelector(isFetchingAddresses);
  const [isChoosing, setIsChoosing] = useState(false);

  useEffect(() => {
    // Tells screen reader users how many addresses there are, but only once a search has ended
    // well. While one is running, the results may still belong to the earlier text.
    if (searchString && results && !isFetching) announce(describeAddressCount(results.length));
  }, [searchString, results, isFetching]);
  // Before anything has been searched there is neither a list nor a message. The return has to
  // stay below the hooks, which must run on each render.
  if (!searchString) return null;

  const choose = async (placeId: string) => {
    // Further presses are ignored while a choice is under way, on whichever row they fall.
    if (isChoosing) return;
    setIsChoosing(true);
    const isChosen = await dispatch(chooseAddress(placeId));
    // Only a choice that failed unlocks the rows. After a successful one they stay locked, so that
    // a late press can't choose a second address.
    if (!isChosen) setIsChoosing(false);
  };
  // Null and an empty array both count as no results here; the status passed to the frame tells
  // them apart.
  const hasResults = results !== null && results.length > 0;
  return (
    <LoadFrame
      size="card"
      status={toLoadStatus({ isFetching, hasError: results === null })}
      hasData={hasResults}
      placeholder={<PlaceholderRows count={3} discSize={0} />}
      errorText={translate('Something went wrong. Please try again.')}
      onRetry={() => void dispatch(searchAddress(searchString))}
    >
      {hasResults ? (
        <List allowCustomListItemStyle={PlaceRow}>
          {results.map(({ id, main_text, secondary_text }) => (
            <PlaceRow
              key={id}
              title={main_text}
              address={secondary_text}
              onOpen={() => void choose(id)}
            />
          ))}
        </List>
      ) : (
        <NoResults searchString={searchString} />
      )}
    </LoadFrame>
  );
}

/** Finds the address of a place that is being added or changed. */
export function Page() {
  const dispatch = useAppDispatch();
  const { isDesktop } = useScreenSize();
  // The delayed call belongs to the page, as both typing and clearing have to reach the same one.
  const { schedule, cancel } = useDelayedCall(TYPING_PAUSE_MS);
  const form = useForm(ADDRESS_SEARCH_FORM, {
    initialValues: NO_TEXT,
    keepsValues: true,
    // The suggestions are there already: they only need the keyboard's room.
    onSubmit: () => getPlugin('Keyboard')?.close(),
  });
  const name = form.getField('name');

  // Who comes here comes to type.
  useEffect(() => document.getElementById(FIELD_ID)?.focus(), []);

  // Takes the place of the field's own change handler, so that typing and clearing the field both
  // come through here.
  const change = (text: string) => {
    // The field keeps the text just as typed, spaces included, and shows it without waiting for
    // the search.
    name.change(text);
    // Text of nothing but spaces counts as empty, so "  " clears the search instead of starting
    // one.
    if (text.trim()) {
      schedule(() => void dispatch(searchAddress(text)));
    } else {
      // The waiting search must be dropped before the store is cleared. Otherwise it would run
      // later and bring back results for text that is no longer in the field.
      cancel();
      dispatch(clearAddressSearch());
    }
  };

  return (
    <AccountLevelAdaptableContentLayout
      title={translate('Search address')}
      onArrowBackClick={() => dispatch(goBack())}
      hasMobileBackground
      // A wide tablet has no other way back to the place.
      topBarSlot={isDesktop && <TitleWithBackAction onArrowBackClick={() => dispatch(goBack())} />}
    >
      <div className="par-address-search">
        <form noValidate autoComplete="off" onSubmit={form.submit}>
          <ClearableFormTextField
            field={{ ...name, change }}
            id={FIELD_ID}
            name="name"
            type="text"
            aria-label={translate('Enter address')}
            placeholder={translate('Enter address')}
            icon={<Icon type={IconType.search} size={IconSize.sm} />}
            keepErrorLabelArea={false}
          />
        </form>
        <AddressResults />
      </div>
    </AccountLevelAdaptableContentLayout>
  );
}

/** Only the apps have places. */
export function load(): AppThunk {
  return (dispatch, getState) => {
    if (isBrowser()) dispatch(goTo('/', true));
    else if (!hasPlacesSearchToken(getState())) dispatch(refreshPlaceSessionToken());
  };
}
