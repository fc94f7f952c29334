/*
 * Chooses the header's title and its optional action from the screen and the route's profile and
 * event keys. The hooks all run before the switch, whatever the screen is, because React needs the
 * same hooks in the same order on each render. The switch then merely combines what they gave. The
 * list and one child's timeline share a refresh action, which is left out when no device could
 * answer it.
 */
import { useSelector } from 'react-redux';
import { formatLocalTime, formatWeekdayMonthDay } from '~/config/dates/dateTexts';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import type { TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';
import { getEventByKey } from '~/state/activity/timeline/eventsSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfilesWithMobileDevices } from '~/state/devices/familyDeviceSelectors';
import { openModal } from '~/state/navigation/openers/modals';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { isLocationRuleEnabled } from '~/state/rules/ruleSelectors';
import { FAMILY_LOCATOR_SCREEN, type FamilyLocatorScreen } from './locatorScreen';
import { useRefreshAction } from './useRefreshAction';

interface LocatorTitle {
  readonly title: string;
  readonly titleAction?: TitleAction;
}

/** "Friday December 25 - 16:42" */
function getEventMoment(state: RootState, eventKey: string): string {
  const event = getEventByKey(state, eventKey);
  // Without the event there is no moment to show, and the maximized map falls back on the child's
  // name.
  if (!event) return '';
  const zone = [getAccountTimezone(state), getAccountLocale(state)] as const;
  return `${formatWeekdayMonthDay(event.time, ...zone)} - ${formatLocalTime(event.time, ...zone)}`;
}

export function useLocatorTitle(
  screen: FamilyLocatorScreen,
  { profileId, eventKey = '' }: RouteParams,
): LocatorTitle {
  const dispatch = useAppDispatch();
  // The route holds the id as text, but the action takes a number. A missing id has to stay
  // undefined: Number(undefined) is NaN, which would be taken for one child instead of for all.
  const refreshAction = useRefreshAction(profileId === undefined ? undefined : Number(profileId));
  const name = useSelector((state: RootState) => getProfileById(state, profileId)?.name ?? '');
  const moment = useSelector((state: RootState) => getEventMoment(state, eventKey));
  // Only a plain false from the rule takes the action away; undefined still lets it show. Ids are
  // compared as text, so a device owner with id 7 matches the route's '7', and without a route id
  // one owner of any kind is enough.
  const canBeAsked = useSelector(
    (state: RootState) =>
      isLocationRuleEnabled(state, profileId) !== false &&
      getProfilesWithMobileDevices(state).some(
        ({ id }) => profileId === undefined || String(id) === profileId,
      ),
  );

  switch (screen) {
    case FAMILY_LOCATOR_SCREEN.ProfilesList:
      // Spreading false adds no key, so the title has no titleAction at all when nobody can be
      // asked.
      return {
        title: translate('Family Locator'),
        ...(canBeAsked && { titleAction: refreshAction }),
      };
    case FAMILY_LOCATOR_SCREEN.KidTimeline:
      return { title: name, ...(canBeAsked && { titleAction: refreshAction }) };
    case FAMILY_LOCATOR_SCREEN.MaximizedMap:
      return { title: moment || name };
    case FAMILY_LOCATOR_SCREEN.AddPlace:
    case FAMILY_LOCATOR_SCREEN.AddNewPlace:
      return { title: translate('Add a place') };
    case FAMILY_LOCATOR_SCREEN.EditPlace:
      return {
        title: translate('Place details'),
        titleAction: {
          icon: <Icon type={IconType.trashAlt} size={IconSize.lg} color={IconColor.error} />,
          label: translate('Delete'),
          // The click opens a modal and deletes nothing by itself.
          onClick: () => dispatch(openModal('modal/RemovePlaceModal')),
        },
      };
  }
}
