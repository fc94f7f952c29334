/*
 * Leads through adding a recovery phone in two steps, first the number and then the code sent to
 * it. A link can open the second step directly. Going back from the code returns to the number,
 * except after such a link, where it uses the drawer's own way back.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import { PageNames } from '~/observers/names/pages';
import { format, page } from '~/observers/track';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getAccount } from '~/state/account/accountSelectors';
import { showRecoveryPhoneAddedToast } from '~/state/account/accountToastThunks';
import { CodeEntryPage } from './codeEntry/CodeEntryPage';
import { PhoneEntryPage } from './PhoneEntryPage';

/** For a link that comes with a code which was sent already. */
const VERIFY_ONLY_ENTRY = 'verifyOnly';

interface RecoveryPhoneParams {
  readonly channel: string;
  readonly entry: string;
}

/** Adds the phone that helps a parent who can't get into the account. */
export function RecoveryPhoneDrawer({
  params: { channel, entry },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<RecoveryPhoneParams>) {
  const { telephone } = useSelector(getAccount);
  // Fixed on the first render, so a later change of the account can't switch the mode midway. With
  // 'verifyOnly' but no number on the account this is false, and the drawer starts by asking for
  // the number.
  const [isVerifyOnly] = useState(entry === VERIFY_ONLY_ENTRY && telephone !== '');
  const [isCodeStep, setIsCodeStep] = useState(isVerifyOnly);
  // Turns true with the first showing of the code step and never back, so returning to the number
  // and saving again doesn't track the page a second time.
  const [isCodeStepSeen, setIsCodeStepSeen] = useState(isCodeStep);
  if (isCodeStep && !isCodeStepSeen) setIsCodeStepSeen(true);

  useEffect(() => {
    if (isCodeStepSeen) page(PageNames.Confirm2FAByPhone, format({ options: { channel } }));
  }, [channel, isCodeStepSeen]);

  // The key changes with the step, so React mounts a new FocusTrap for each one instead of reusing
  // the one that belonged to the previous content.
  return (
    <FocusTrap key={String(isCodeStep)} contain={false} restoreFocus={false}>
      {isCodeStep ? (
        <CodeEntryPage
          target="recoveryPhone"
          title={translate('Confirm your recovery phone')}
          isFromLink={isVerifyOnly}
          onAccepted={showRecoveryPhoneAddedToast}
          onDrawerClose={onDrawerClose}
          onDrawerGoBack={isVerifyOnly ? onDrawerGoBack : () => setIsCodeStep(false)}
        />
      ) : (
        <PhoneEntryPage
          onSaved={() => setIsCodeStep(true)}
          onDrawerClose={onDrawerClose}
          onDrawerGoBack={onDrawerGoBack}
        />
      )}
    </FocusTrap>
  );
}
