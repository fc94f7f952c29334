/*
 * Draws two switches for email reports, both built by one helper from the name of an account
 * field. A change is tracked and then sent to the account through a thunk, and the switch shows
 * whatever the account in the store holds.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { trackAccountSettingChange } from '~/observers/helpers/settings';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { getAccount } from '~/state/account/accountSelectors';
import { updateAccount } from '~/state/account/saveAccountThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';

/**
 * One second, passed along with each change as the delay of the save.
 */
const SAVE_DELAY_MS = 1_000;

/** Which reports the parent gets by email. */
export function NotificationsToggles() {
  const dispatch = useAppDispatch();
  const account = useSelector(getAccount);

  // The field's name serves as the switch's id, as the key read from the account and as the key
  // that is saved, so the three cannot drift apart.
  const getSwitchProps = (field: 'isDailyReport' | 'isWeeklyReport') => ({
    switchId: field,
    isOn: account[field],
    onChange: (isOn: boolean) => {
      trackAccountSettingChange(field, isOn);
      // Only the changed field is sent: switching the daily report on gives { isDailyReport: true
      // } and leaves the weekly one out.
      void dispatch(updateAccount({ [field]: isOn }, { delayMs: SAVE_DELAY_MS }));
    },
  });

  return (
    <SettingList>
      <SettingRow
        title={translate('Daily Email Reports')}
        subtitle={translate('Receive a daily activity report by email.')}
        {...getSwitchProps('isDailyReport')}
        switchTestId="dailyEmailReports"
      />
      <SettingRow
        title={translate('Weekly Email Summary')}
        subtitle={translate('Receive a weekly activity report by email.')}
        {...getSwitchProps('isWeeklyReport')}
        switchTestId="weeklyEmailSummary"
      />
    </SettingList>
  );
}
