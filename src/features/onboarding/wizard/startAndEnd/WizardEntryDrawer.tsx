/*
 * Shows a loading frame while loadRulesWizard runs for one child, and an error with a retry if it
 * fails. Nothing here reacts to success, so moving on is left to the thunk. The status comes from
 * comparing two counters: the attempt under way and the last one that failed.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';
import { loadRulesWizard } from '~/state/wizard/launchThunks';

interface WizardEntryParams {
  readonly profileId: string | number;
}

/** Waits for what the wizard has to know, and gives way to the place where it begins. */
export function WizardEntryDrawer({ params, onDrawerClose }: DrawerProps<WizardEntryParams>) {
  const dispatch = useAppDispatch();
  const routeId = useSelector((state: RootState) => getCurrentProfileId(state));
  // The id may come as text or as a number, and "7" and 7 both give 7. Without one in the params
  // the current profile of the store is taken.
  const profileId = Number(params.profileId ?? routeId);
  const [attempt, setAttempt] = useState(1);
  // Attempts count from 1, so 0 matches none and the first render shows loading.
  const [failedAttempt, setFailedAttempt] = useState(0);

  useEffect(() => {
    // If attempt 1 fails, both counters are 1 and the error shows. A retry makes attempt 2, which
    // differs from 1, so loading shows again and the changed dependency runs this effect once
    // more.
    dispatch(loadRulesWizard(profileId)).catch(() => setFailedAttempt(attempt));
  }, [dispatch, profileId, attempt]);

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader title={translate('Set up protection!')} onClose={onDrawerClose} />
      <DrawerBody>
        <RulesFrame
          status={failedAttempt === attempt ? 'error' : 'loading'}
          placeholder={<PlaceholderRows />}
          onRetry={() => setAttempt(attempt + 1)}
          testId="simplified-wizard-entry__loader-container"
        />
      </DrawerBody>
    </DrawerContainer>
  );
}
