/*
 * Shows the drawer for a known child, found in the store by the id in the drawer's params. The
 * outer component resolves the id and closes the drawer when there is no such child; the inner one
 * holds the form with its Save and Remove buttons. Saving hands over the child as it was on
 * opening together with the new values, so that the two can be compared.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { removeChildProfile } from '~/state/profiles/removeChildThunks';
import { ProfileDrawer } from './ProfileDrawer';
import { saveChild } from './profileFormThunks';
import { toFormValues } from './profileFormValues';
import { useProfileForm } from './useProfileForm';

interface EditProfileProps extends Omit<DrawerProps, 'params'> {
  readonly profile: ProfileRecord;
}

/**
 * Expects a profile that exists, which is why the lookup sits in a component of its own: the
 * form's hooks can't be skipped when the child is unknown.
 */
function EditProfile({ profile, ...props }: EditProfileProps) {
  const dispatch = useAppDispatch();
  const profileId = profile.id;
  // What another parent changes meanwhile neither empties the form nor counts as this one's change.
  const [opened] = useState(profile);
  const { form, isSaving } = useProfileForm(toFormValues(opened), (values) =>
    dispatch(saveChild(opened, values)),
  );
  return (
    <ProfileDrawer {...props} title={translate('Edit child')} form={form}>
      <Button
        block
        size={ButtonSize.medium}
        htmlType="submit"
        form={FORM_NAME.profileAdd}
        disabled={Boolean(form.getField('name').error)}
        loading={isSaving}
      >
        {translate('Save')}
      </Button>
      <Button
        block
        size={ButtonSize.medium}
        buttonType={ButtonType.plain}
        color={ButtonColor.error}
        onClick={() => void dispatch(removeChildProfile(profileId))}
      >
        {translate('Remove')}
      </Button>
    </ProfileDrawer>
  );
}

/** A link may name a child that this family doesn't have: there is nothing to edit then. */
export function EditProfileDrawer({
  params,
  ...props
}: DrawerProps<{ readonly profileId: string }>) {
  const profile = useSelector((state: RootState) => getProfileById(state, params.profileId ?? ''));
  const { onDrawerClose } = props;
  // Also turns true when the child leaves the store while the drawer is open, for example after a
  // removal, so the drawer closes then as well.
  const isUnknown = profile === undefined;
  // Closing changes state outside this component, so it waits for an effect instead of happening
  // during render.
  useEffect(() => {
    if (isUnknown) onDrawerClose();
  }, [isUnknown, onDrawerClose]);
  // The key gives another child a fresh EditProfile; without it, the state kept from the first
  // child would remain and be saved.
  return profile ? <EditProfile key={profile.id} {...props} profile={profile} /> : null;
}
