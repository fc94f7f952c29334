/*
 * Shows the family's places with a button to add another. The load function fetches them if
 * needed, the page reads from the store whether they are known, and the frame then shows
 * placeholders, an error, the list or an invitation to add a first place. Pressing a row or the
 * button dispatches a navigation thunk, which also clears what was entered in an earlier place
 * form.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { List } from '~/kit/lists/List';
import { Text } from '~/kit/text/Text';
import { PageNames } from '~/observers/names/pages';
import { isBrowser } from '~/platform/platformId';
import noPlacesYet from '~/shell/illustrations/no-places-yet.svg';
import { AccountLevelAdaptableContentLayout } from '~/shell/layouts/AccountLevelAdaptableContentLayout';
import { usePageLoads } from '~/shell/router/pageLoads';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { TrackablePage } from '~/shell/router/TrackablePage';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { getPlaces, hasFetchedPlaces, isFetchingPlaces } from '~/state/places/placeSelectors';
import { fetchPlacesIfNeeded } from '~/state/places/placesThunks';
import { openAddPlace, openPlace } from './placeNavigationThunks';
import { PlaceRow } from './PlaceRow';
import './PlacesListPage.css';

/**
 * Rendered only when there is at least one place. The rows are keyed by uid, since names can
 * change when a place is edited.
 */
function PlacesList() {
  const dispatch = useAppDispatch();
  const places = useSelector(getPlaces);
  return (
    <>
      <Text renderAs="p" marginBottom="16">
        {translate("You'll get a notification when your kids arrive at or leave these places.")}
      </Text>
      <List allowCustomListItemStyle={PlaceRow}>
        {places.map(({ uid, name, address }) => (
          <PlaceRow
            key={uid}
            title={name}
            address={address}
            icon={
              <span className="par-place-row__marker">
                <Icon
                  type={IconType.mapMarkerAlt}
                  family={IconFamily.solid}
                  size={IconSize.lg}
                  color={IconColor.secondary}
                />
              </span>
            }
            onOpen={() => dispatch(openPlace(uid))}
          />
        ))}
      </List>
    </>
  );
}

/**
 * Shown once the places are known and there are none, so a parent whose list is still loading
 * isn't told that it is empty.
 */
function NoPlaces() {
  return (
    <EmptyScreen
      illustration={noPlacesYet}
      title={translate('No places yet')}
      text={
        <>
          {translate(
            'Add the places your family visits regularly to receive notifications when they arrive or leave.',
          )}
          <span className="par-places__start">
            {translate('Add home or school to get started.')}
          </span>
        </>
      }
    />
  );
}

/** Where the family is told that a child arrives or leaves. */
function PlacesListPage() {
  const dispatch = useAppDispatch();
  // The failure and the retry belong to the page's load function, so trying again runs that load
  // and needs no thunk of its own here.
  const { hasFailed, retry } = usePageLoads();
  // Tells the frame whether there is something to show, and picks between the list and the empty
  // screen.
  const hasPlaces = useSelector(getPlaces).length > 0;
  // Also decides how a failure is shown: the error appears only if loading failed and the places
  // were never fetched. If they are known, a later failure leaves the list on the screen.
  const isKnown = useSelector(hasFetchedPlaces);
  // The first one is on its way: until then it is not true that there are none.
  const isWaiting = useSelector(isFetchingPlaces) || !isKnown;

  // The button to add a place stands outside the frame, so it is there while the list is loading
  // and after an error too.
  return (
    <AccountLevelAdaptableContentLayout
      title={translate('Your places')}
      onArrowBackClick={() => dispatch(goBack())}
      hasMobileBackground
      className="par-places"
    >
      <LoadFrame
        status={isKnown || !hasFailed ? toLoadStatus({ isFetching: isWaiting }) : 'error'}
        hasData={hasPlaces}
        placeholder={<PlaceholderRows count={4} discSize={40} />}
        errorText={translate('Your places could not be loaded.')}
        onRetry={retry}
        className="par-places__content"
      >
        {hasPlaces ? <PlacesList /> : <NoPlaces />}
      </LoadFrame>
      <div className="par-places__add">
        <Button block size={ButtonSize.medium} onClick={() => dispatch(openAddPlace())}>
          {translate('Add a new place')}
        </Button>
      </div>
    </AccountLevelAdaptableContentLayout>
  );
}

/**
 * The router's page is the wrapped component, which ties it to its name for tracking.
 */
export const Page = TrackablePage(PlacesListPage, PageNames.FamilyLocatorPlacesList);

/** Only the apps have places. */
export function load(): AppThunk<unknown> {
  // In a browser the parent is sent to the start page and no places are fetched. The result of the
  // dispatch is returned, so the caller can follow the fetch.
  return (dispatch) => (isBrowser() ? dispatch(goTo('/', true)) : dispatch(fetchPlacesIfNeeded()));
}
