import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { CodeEntryPage } from '~/features/account/security/codeEntry/CodeEntryPage';
import { findPhoneError } from '~/features/account/security/findPhoneError';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import { FormTextField } from '~/shell/forms/FormTextField';
import { useOneAtATime } from '~/shell/forms/useOneAtATime';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getAccount } from '~/state/account/accountSelectors';
import { showPhoneUpdatedToast } from '~/state/account/accountToastThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm } from '~/state/core/form/useForm';
import { changePhone } from './changePhoneThunks';
import { EditDrawer } from './EditDrawer';

const FORM = 'editPhone';

type DrawerControls = Pick<DrawerProps, 'onDrawerClose' | 'onDrawerGoBack'>;

function PhoneForm({
  onCodeNeeded,
  ...drawer
}: DrawerControls & { readonly onCodeNeeded: () => void }) {
  const dispatch = useAppDispatch();
  const { telephone, country } = useSelector(getAccount);
  // What was typed outlives a refusal, which brings back the old number.
  const [initialValues] = useState({ telephone });
  const { isBusy, start } = useOneAtATime(async (values: typeof initialValues) => {
    if (await dispatch(changePhone(values.telephone.trim()))) onCodeNeeded();
  });
  const form = useForm(FORM, {
    initialValues,
    validate: (values) => ({ telephone: findPhoneError(values.telephone, country) }),
    onSubmit: start,
  });

  return (
    <EditDrawer
      {...drawer}
      title={translate('Change phone number')}
      save={{
        form: FORM,
        label: translate('Save changes'),
        loading: isBusy,
        testId: 'save-edit-phone',
      }}
    >
      <form id={FORM} noValidate onSubmit={form.submit}>
        <FormTextField
          field={form.getField('telephone')}
          name="telephone"
          type="tel"
          label={translate('New phone number')}
          placeholder={translate('Phone number')}
          autoComplete="tel"
        />
        <input type="submit" hidden />
      </form>
    </EditDrawer>
  );
}

/** Changes the phone number. Where it is the recovery phone, a code has to prove the new one. */
export function UpdateAccountPhone({ onDrawerClose, onDrawerGoBack }: DrawerProps) {
  const [isCodeStep, setIsCodeStep] = useState(false);
  return (
    <FocusTrap key={String(isCodeStep)} contain={false} restoreFocus={false}>
      {isCodeStep ? (
        <CodeEntryPage
          target="recoveryPhone"
          title={translate('Confirm your recovery phone')}
          onAccepted={showPhoneUpdatedToast}
          onDrawerClose={onDrawerClose}
          onDrawerGoBack={() => setIsCodeStep(false)}
        />
      ) : (
        <PhoneForm
          onCodeNeeded={() => setIsCodeStep(true)}
          onDrawerClose={onDrawerClose}
          onDrawerGoBack={onDrawerGoBack}
        />
      )}
    </FocusTrap>
  );
}
