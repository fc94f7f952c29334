/*
 * Shows the drawer for a new child: the shared profile drawer around a form that starts from blank
 * values, with one button that sends it. Submitting runs the form's check and then dispatches
 * addChild, which creates the child and goes on to its first device.
 */
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonIconPosition, ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { ProfileDrawer } from './ProfileDrawer';
import { addChild } from './profileFormThunks';
import { createProfileFormValues } from './profileFormValues';
import { useProfileForm } from './useProfileForm';

/**
 * Made once for the module, so each render hands the form the same object. Its name is blank,
 * which validation refuses, so Next stays disabled until a name is typed.
 */
const NEW_CHILD = createProfileFormValues();

export function AddProfileDrawer(props: DrawerProps) {
  const dispatch = useAppDispatch();
  const { form, isSaving } = useProfileForm(NEW_CHILD, (values) => dispatch(addChild(values)));
  return (
    <ProfileDrawer {...props} title={translate('Add a child')} form={form}>
      <Button
        block
        size={ButtonSize.medium}
        htmlType="submit"
        form={FORM_NAME.profileAdd}
        icon={<Icon type={IconType.arrowRight} />}
        iconPosition={ButtonIconPosition.right}
        disabled={!form.isValid}
        loading={isSaving}
      >
        {translate('Next')}
      </Button>
    </ProfileDrawer>
  );
}
