/*
 * Takes the recovery phone number in a drawer page, checks it locally, then saves it and has a
 * code sent. A mistake found by the check appears at the field, whereas a failed save appears as a
 * banner above the title. On success the page only calls onSaved and leaves the next step to its
 * parent.
 */
import { useState, type SyntheticEvent } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { FormTextField } from '~/shell/forms/FormTextField';
import { useOneAtATime } from '~/shell/forms/useOneAtATime';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { getAccount } from '~/state/account/accountSelectors';
import { focusFirstError } from '~/state/core/form/focusFirstError';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { VerificationBanner } from './codeEntry/VerificationBanner';
import { findPhoneError } from './findPhoneError';
import { savePhoneAndSendCode } from './savePhoneThunks';

/**
 * The submit button stands in the footer, outside the form element, and is tied to it by this id.
 * Both places have to use the same value, or the button would submit nothing.
 */
const FORM = 'accountSecurityRecoveryPhoneEntry';

interface PhoneEntryPageProps extends Pick<DrawerProps, 'onDrawerClose' | 'onDrawerGoBack'> {
  /** The number is saved, and a code on its way. */
  readonly onSaved: () => void;
}

/** Asks for the number of the recovery phone. */
export function PhoneEntryPage({ onSaved, onDrawerClose, onDrawerGoBack }: PhoneEntryPageProps) {
  const dispatch = useAppDispatch();
  const { telephone: knownNumber, country } = useSelector(getAccount);
  // The known number is only the starting value, so a later change of the account doesn't
  // overwrite what is being typed.
  const [telephone, setTelephone] = useState(knownNumber);
  // Holds the mistake of the local check, and is undefined while there is none to show.
  const [error, setError] = useState<string>();
  // Set when saving did not succeed, whatever the reason; the banner then shows its generic
  // message.
  const [isRefused, setIsRefused] = useState(false);
  const { isBusy, start } = useOneAtATime(async (number: string) => {
    // Takes the banner of an earlier try away before the new request, so that it tells only about
    // the latest one.
    setIsRefused(false);
    const isSaved = await dispatch(savePhoneAndSendCode(number, { isQuiet: true }));
    if (isSaved) onSaved();
    else setIsRefused(true);
  });

  // Typing clears the mistake at the field, as it was about the old text. The banner stays until
  // the next try.
  const change = (text: string) => {
    setTelephone(text);
    setError(undefined);
  };
  const submit = (event: SyntheticEvent) => {
    // Keeps the browser from sending the form itself and loading a new page.
    event.preventDefault();
    // The form has noValidate, so this check, which also takes the account's country, stands in
    // for the browser's own.
    const mistake = findPhoneError(telephone, country);
    // Set in either case, so that a number which passes also clears an earlier mistake. Only then
    // does the request start, with spaces at the ends cut off: " 600 " is sent as "600".
    setError(mistake);
    if (mistake) focusFirstError(event.currentTarget);
    else void start(telephone.trim());
  };

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} onClose={onDrawerClose} />
      <DrawerBody>
        <VerificationBanner
          message={isRefused ? 'bannerGenericError' : null}
          testId="recovery-phone"
        />
        <DrawerTitle
          title={translate('Recovery phone')}
          titleRenderAs="h1"
          titleNoWrap={false}
          description={translate(
            "We'll use your recovery phone number if you ever need help accessing your account.",
          )}
        />
        <form id={FORM} noValidate onSubmit={submit}>
          <FormTextField
            field={{ value: telephone, error, change, touch: () => {} }}
            id="recovery-phone-input"
            name="recoveryTelephone"
            type="tel"
            label={translate('Phone')}
            placeholder={translate('Add phone number')}
            icon={<Icon type={IconType.phone} />}
            autoComplete="tel"
            testId="recovery-phone-input"
          />
        </form>
      </DrawerBody>
      <DrawerFooter>
        <Button
          block
          size={ButtonSize.medium}
          htmlType="submit"
          form={FORM}
          loading={isBusy}
          disabled={!telephone.trim()}
          testId="recovery-phone-continue"
        >
          {translate('Continue')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}
