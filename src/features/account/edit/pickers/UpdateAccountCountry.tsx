import { useState } from 'react';
import { useSelector } from 'react-redux';
import { getCountryList } from '~/config/lists/countries';
import { translate } from '~/config/translate';
import { saveAccountCountry } from '~/features/account/edit/changeAndCloseThunks';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getAccountCountry } from '~/state/account/accountSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { PickerDrawer } from './PickerDrawer';

export function UpdateAccountCountry({ onDrawerClose, onDrawerGoBack }: DrawerProps) {
  const dispatch = useAppDispatch();
  const country = useSelector(getAccountCountry);
  const [options] = useState(() => getCountryList().map(([value, text]) => ({ value, text })));
  return (
    <PickerDrawer
      title={translate('Edit Country')}
      options={options}
      value={country}
      onSave={(chosen) => void dispatch(saveAccountCountry(chosen))}
      onDrawerClose={onDrawerClose}
      onDrawerGoBack={onDrawerGoBack}
      listTestId="countries"
      fieldTestId="editCountry"
      saveTestId="saveEditCountry"
    />
  );
}
