/*
 * Invites the parent to add a personal device for the child and leads to the add-device flow when
 * the button is pressed. It reads just the child's name from the store and leaves the layout to
 * EmptyScreen.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import extendProtection from '~/shell/illustrations/extend-protection.svg';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openAddDevice } from '~/state/navigation/openers/profiles';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

/** For a child of whose only device, the school's, the family may see and set nothing. */
export function AddPersonalDevicePrompt({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  // Selects the name and not the whole profile, so other changes to the record do not render the
  // prompt again.
  const profileName = useSelector((state: RootState) => getProfileOrEmpty(state, profileId).name);
  return (
    <EmptyScreen
      illustration={extendProtection}
      title={translate('Enhance your family protection')}
      text={translate(
        "Add {{profileName}}'s personal devices to create customized rules tailored to your family's needs.",
        { profileName },
      )}
      button={
        <Button onClick={() => dispatch(openAddDevice(profileId))}>
          {translate('Add a personal device')}
        </Button>
      }
    />
  );
}
