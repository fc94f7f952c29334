/*
 * Holds the three dialogs around school delegation: the news that it is on, an explanation of it,
 * and the question before it is switched off. The first and the last close by going back in the
 * history, so each must do so once per opening. Switching off runs through the same thunk as the
 * switch on the rules page, which also handles a refusal.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { reportError } from '~/platform/report';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { useModalChild } from '~/shell/hosts/useModalChild';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { dismissDelegationRulesModal } from '~/state/account/options/accountOptionsThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import enabledIllustration from './delegation-enabled.svg';
import { changeDelegation } from './rulesAccessThunks';

/** What the parents can do now; who has closed it never finds it in the way again. */
export function DelegationEnabled() {
  const dispatch = useAppDispatch();
  // Shared by the close control and the button, so both count as having seen the news. Going back
  // does not wait for the dismissal to be saved; if saving fails, the error is reported and the
  // dialog closes all the same.
  const close = () => {
    dispatch(dismissDelegationRulesModal()).catch((error) => reportError(error));
    dispatch(goBack());
  };
  return (
    <InfoModal
      size="medium"
      icon={<img src={enabledIllustration} alt={translate('Enabled Delegation')} width={130} />}
      title={translate('You can now manage school-issued devices')}
      notice={translate(
        'Add a personal device to use advanced features like location and message monitoring.',
      )}
      testId="delegation-enabled-modal"
      onClose={close}
      buttons={[
        <Button
          key="confirm"
          size={ButtonSize.medium}
          block
          testId="Delegation-enabled-modal__confirm-button"
          onClick={close}
        >
          {translate('Get started')}
        </Button>,
      ]}
    >
      {translate(
        'Click web filtering, time limits, and routines to boost healthy online habits outside of school hours.',
      )}
    </InfoModal>
  );
}

/**
 * Purely informative: it changes nothing in the store.
 */
export function DelegationRuleInfo() {
  return (
    <InfoModal
      icon={IconType.phoneLaptop}
      title={translate('Apply rules on school-issued devices')}
      notice={translate('Safe Search and school web filters will still apply.')}
      buttonText={translate('Got it')}
      testId="delegation-rule-info-modal"
    >
      {translate(
        'Set up web filtering, daily time limits, and routines to manage devices outside of school hours.',
      )}
    </InfoModal>
  );
}

/** Asks before the parents give the rules of the school's devices back. */
export function DelegationOptOut({ params }: HostedModalProps) {
  const dispatch = useAppDispatch();
  // The condition limits this question to children linked to a school.
  const profile = useModalChild(params, ({ isCorvadelstudentLinked }) => isCorvadelstudentLinked);
  // On a slow phone the modal is there for a moment after the tap.
  const [isConfirmed, setIsConfirmed] = useState(false);
  // Has to come after the hooks, which must run in the same order on every render.
  if (!profile) return null;
  return (
    <ConfirmModal
      icon={IconType.exclamationTriangle}
      iconColor={IconColor.warning}
      title={translate('Switch off rules on school-issued devices?')}
      testId="Delegation-opt-out-modal"
      confirm={{
        label: translate('Switch off'),
        testId: 'Delegation-opt-out-modal__opt-out-button',
        onClick: () => {
          // A second tap would send the change again and go back one page too far.
          if (isConfirmed) return;
          setIsConfirmed(true);
          // Not awaited, so the dialog closes at once while the request runs on. The thunk itself
          // looks after the page if the school's answer leaves the child without rules to set.
          void dispatch(changeDelegation(profile.id, false));
          dispatch(goBack());
        },
      }}
      cancel={{
        buttonType: ButtonType.secondary,
        testId: 'Delegation-opt-out-modal__cancel-button',
      }}
    >
      {translate(
        "You'll no longer be able to protect school devices with your own rules or access extensive reports.",
      )}
    </ConfirmModal>
  );
}
