/*
 * Lets the user change the account's timezone in a drawer. The choices are built from the store's
 * current time and go to PickerDrawer together with the timezone in use; the value chosen there is
 * saved through saveAccountChange.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { getTimeZoneOptions } from '~/config/lists/timeZones';
import { translate } from '~/config/translate';
import { saveAccountChange } from '~/features/account/edit/changeAndCloseThunks';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { getCurrentTime } from '~/state/account/accountTimeSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { PickerDrawer } from './PickerDrawer';

export function UpdateAccountTimezone({ onDrawerClose, onDrawerGoBack }: DrawerProps) {
  const dispatch = useAppDispatch();
  const timezone = useSelector(getAccountTimezone);
  const now = useSelector(getCurrentTime);
  // The list depends on the time it is asked for, so it is rebuilt when now changes and otherwise
  // keeps its identity between renders. An entry with offset "GMT+1" and places "Paris" is shown
  // as "(GMT+1) Paris".
  const options = useMemo(
    () =>
      getTimeZoneOptions(now).map(([value, offset, places]) => ({
        value,
        text: `(${offset}) ${places}`,
        // Every offset has the letters of "GMT".
        searchText: places,
      })),
    [now],
  );
  return (
    <PickerDrawer
      title={translate('Edit Timezone')}
      options={options}
      value={timezone}
      onSave={(chosen) => void dispatch(saveAccountChange({ timezone: chosen }))}
      onDrawerClose={onDrawerClose}
      onDrawerGoBack={onDrawerGoBack}
      listTestId="timezones"
      fieldTestId="editTimeZone"
      saveTestId="saveEditTimezone"
    />
  );
}
