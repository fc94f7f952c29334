/*
 * Lets the parent change first and last name in the shared edit drawer. The fields start from the
 * account in the store, are checked by `findNameErrors`, and go back to the store through a save
 * thunk.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { FormTextField } from '~/shell/forms/FormTextField';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getAccount } from '~/state/account/accountSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm } from '~/state/core/form/useForm';
import { EditDrawer } from './EditDrawer';
import { findNameErrors } from './nameErrors';
import { saveAccountChange } from './changeAndCloseThunks';

/**
 * Names the form's state, is the id of the form element and tells the footer's save button what to
 * submit, so the three must stay the same.
 */
const FORM = 'editName';

export function UpdateAccountFullname(props: DrawerProps) {
  const dispatch = useAppDispatch();
  // Both fields are filled from the account, so changing one name sends the other along as it was,
  // apart from trimming.
  const { name, surname } = useSelector(getAccount);
  const form = useForm(FORM, {
    initialValues: { name, surname },
    validate: findNameErrors,
    // Spaces at the ends are dropped on the way out, not while typing: " Ana " is saved as "Ana".
    // The thunk's promise isn't awaited, and this component doesn't close the drawer itself.
    onSubmit: (values) =>
      void dispatch(
        saveAccountChange({ name: values.name.trim(), surname: values.surname.trim() }),
      ),
  });

  return (
    <EditDrawer
      {...props}
      title={translate('Edit Name')}
      save={{ form: FORM, testId: 'save-edit-name' }}
    >
      <form id={FORM} noValidate onSubmit={form.submit}>
        <FormTextField
          field={form.getField('name')}
          name="name"
          label={translate('First Name')}
          placeholder={translate('First Name')}
          autoComplete="given-name"
        />
        <FormTextField
          field={form.getField('surname')}
          name="surname"
          label={translate('Last Name')}
          placeholder={translate('Last Name')}
          autoComplete="family-name"
        />
        {/* The keyboard's enter looks for a button within the form. */}
        <input type="submit" hidden />
      </form>
    </EditDrawer>
  );
}
