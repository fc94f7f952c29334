/*
 * Lists the account's details, each as a field that opens its own drawer for editing. Values come
 * from the account in the store and are turned into readable text where they are codes, as with
 * country and language. Static flags hide the password and language fields or lock the email, and
 * an additional parent finds timezone and country locked.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { staticFeatureFlags } from '~/config/flags/staticFlags';
import { getCountryList } from '~/config/lists/countries';
import { getTimezoneLabel } from '~/config/lists/timeZones';
import { getLanguageDisplayName } from '~/config/screens/languages';
import { getLocale, translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { getAccount, getAccountTimezone, hasMasterAccount } from '~/state/account/accountSelectors';
import { getCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { AccountField } from './AccountField';

/**
 * Always twelve asterisks, so it says nothing about the real password's length. The field is
 * marked as secret, which keeps the asterisks out of its spoken label.
 */
const HIDDEN_PASSWORD = '*'.repeat(12);

/**
 * Returns the finished text and not the parts, so useSelector renders the fields again only when
 * the label differs, even if the current time in the store moves on.
 */
function getShownTimezone(state: RootState): string {
  return getTimezoneLabel(getCurrentTime(state), getAccountTimezone(state));
}

/**
 * The list holds pairs of code and name. A code that is not in the list is shown as it is, so the
 * field doesn't turn blank.
 */
function findCountryName(code: string): string {
  return getCountryList().find(([known]) => known === code)?.[1] ?? code;
}

/** Who the parent is to the service. The family's place and time belong to its first parent. */
export function AccountFields() {
  // An empty locale is possible: the language field then falls back to the locale the app is
  // running in.
  const { fullname, email, locale, country, telephone } = useSelector(getAccount);
  const timezone = useSelector(getShownTimezone);
  // Having a master account is what makes a parent an additional one.
  const isAdditionalParent = useSelector(hasMasterAccount);
  // Searches the list again only when the country code changes, not on every render.
  const countryName = useMemo(() => findCountryName(country), [country]);

  return (
    <div className="par-account-fields">
      <AccountField
        label={translate('Name')}
        text={fullname}
        icon={IconType.user}
        drawer="UpdateAccountFullname"
        testId="fullNameAccountSetting"
      />
      <AccountField
        label={translate('Email address')}
        text={email}
        icon={IconType.envelope}
        drawer="UpdateAccountEmailAddress"
        isLocked={!staticFeatureFlags.active('allow_edit_email')}
        testId="emailAccountSetting"
      />
      {staticFeatureFlags.active('show_password_field') && (
        <AccountField
          label={translate('Password')}
          text={HIDDEN_PASSWORD}
          isSecret
          icon={IconType.eye}
          drawer="UpdateAccountPassword"
          testId="passwordAccountSetting"
        />
      )}
      {staticFeatureFlags.active('show_language_field') && (
        <AccountField
          label={translate('Language')}
          text={getLanguageDisplayName(locale || getLocale())}
          icon={IconType.flag}
          drawer="UpdateAccountLanguage"
          testId="languageAccountSetting"
        />
      )}
      <AccountField
        label={translate('Timezone')}
        text={timezone}
        icon={IconType.clock}
        drawer="UpdateAccountTimezone"
        isLocked={isAdditionalParent}
        testId="timezoneAccountSetting"
      />
      <AccountField
        label={translate('Country')}
        text={countryName}
        icon={IconType.globe}
        drawer="UpdateAccountCountry"
        isLocked={isAdditionalParent}
        testId="countryAccountSetting"
      />
      <AccountField
        label={translate('Phone number')}
        text={telephone}
        icon={IconType.phone}
        drawer="UpdateAccountPhone"
        testId="AccountPhone"
      />
    </div>
  );
}
