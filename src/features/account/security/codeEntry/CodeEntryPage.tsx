/*
 * Lets the parent enter a code for either verification target and sees to it that one gets sent.
 * The verification state in the store decides when a code is due; an effect then sends it, and the
 * row below the field counts down or offers another. Submitting checks the code and closes the
 * drawer on success, after which onAccepted is dispatched. On failure the parent stays here, with
 * focus back in the field. Leaving the page resets the target's verification state.
 */
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import { closeOnceSaved } from '~/shell/forms/closeOnceSaved';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { describeVerification } from '~/state/account/verification/verificationMessages';
import {
  getVerification,
  getVerificationBanner,
} from '~/state/account/verification/verificationSelectors';
import {
  resetExceptTimer,
  updateVerification,
  type VerificationTarget,
} from '~/state/account/verification/verificationSlice';
import {
  sendVerificationCode,
  submitVerificationCode,
} from '~/state/account/verification/verificationThunks';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm } from '~/state/core/form/useForm';
import { CodeInstructions } from './CodeInstructions';
import { ResendCodeRow } from './ResendCodeRow';
import { SupportLine } from './SupportLine';
import { VerificationBanner } from './VerificationBanner';
import { isCodeComplete, VerificationCodeField } from './VerificationCodeField';
import './CodeEntryPage.css';

/**
 * The satisfies clause makes a missing entry a type error when a new verification target is added.
 * The name serves as the form's key, as the element's id and as the form attribute of the Verify
 * button, which sits in the footer outside the form and reaches it only through that id.
 */
const FORMS = {
  security2FA: { name: FORM_NAME.twoFactorAuth, testId: 'security-2fa' },
  recoveryPhone: { name: FORM_NAME.recoveryPhoneVerification, testId: 'recovery-phone' },
} as const satisfies Record<VerificationTarget, object>;

/**
 * Kept outside the component so that every render hands the form the same object.
 */
const NO_CODE = { code: '' };

export interface CodeEntryPageProps extends Pick<DrawerProps, 'onDrawerClose' | 'onDrawerGoBack'> {
  readonly target: VerificationTarget;
  readonly title: string;
  /** A link led here that came with a code: another one is sent only when the parent asks for it. */
  readonly isFromLink?: boolean;
  /** Runs once the service has accepted the code and the drawer has closed. */
  readonly onAccepted: () => AppThunk;
  /**
   * Meant for tracking; the page sends the code itself, whether or not this is given.
   */
  readonly onResendClick?: () => void;
}

/** A drawer, or a drawer's last step, in which the parent enters a code. */
export function CodeEntryPage({
  target,
  title,
  isFromLink = false,
  onAccepted,
  onResendClick,
  onDrawerClose,
  onDrawerGoBack,
}: CodeEntryPageProps) {
  const dispatch = useAppDispatch();
  const verification = useSelector((state: RootState) => getVerification(state, target));
  const banner = useSelector((state: RootState) => getVerificationBanner(state, target));
  const { codeFieldError, isChecking, isCheckLocked, isSending } = verification;
  const { name, testId } = FORMS[target];
  const codeForm = useRef<HTMLFormElement>(null);
  const resendRow = useRef<HTMLDivElement>(null);

  // A phone's back button leads to the step before, as the arrow does.
  useOpenLayer(true, onDrawerGoBack);

  // True while a first code is still owed and the page will send it without being asked. A send
  // lock or a link that brought a code turns it off.
  const isCodeComing = verification.code === 'owed' && !verification.isSendLocked && !isFromLink;
  // With a code owed and 12 seconds left, isCodeComing is true and this is false, so the row
  // counts down. At 0 this turns true and the effect below sends.
  const isCodeDue = isCodeComing && verification.secondsLeft === 0;
  // It depends on the boolean and not on the seconds, so the ticks of the countdown don't run it
  // again.
  useEffect(() => {
    if (isCodeDue) void dispatch(sendVerificationCode(target));
  }, [dispatch, isCodeDue, target]);
  // The reset is the effect's cleanup: it runs when the page goes or the target changes, not when
  // the page appears.
  useEffect(() => () => void dispatch(resetExceptTimer(target)), [dispatch, target]);

  const form = useForm(name, {
    initialValues: NO_CODE,
    // Because onAccepted is a factory, its thunk is made only after success. A refused code leaves
    // the page open, and the first input of the form gets the focus.
    onSubmit: async ({ code }) => {
      const isAccepted = await dispatch(closeOnceSaved(submitVerificationCode(target, code)));
      if (isAccepted) dispatch(onAccepted());
      // The button that was pressed is disabled now.
      else codeForm.current?.querySelector('input')?.focus();
    },
  });
  const field = form.getField('code');
  // "12345 " fails because its last slot is blank, while "123456" passes if nothing else stands in
  // the way. A code the service refused keeps the button disabled until the parent edits it, since
  // changeCode is what clears that error.
  const canVerify =
    isCodeComplete(field.value) && !codeFieldError && !isCheckLocked && !isChecking && !isSending;

  // The error belongs to the old code, so it goes with the first edit. The check before it spares
  // a store update on every further digit.
  const changeCode = (code: string) => {
    if (codeFieldError) dispatch(updateVerification(target, { codeFieldError: null }));
    field.change(code);
  };
  // Focus moves before the send starts, because the row swaps the button for a text while sending
  // and focus would be lost with it. The wrapper takes focus only from code, through its tabIndex
  // of -1.
  const resend = () => {
    // The button goes.
    resendRow.current?.focus();
    onResendClick?.();
    void dispatch(sendVerificationCode(target));
  };

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} onClose={onDrawerClose} />
      <DrawerBody>
        <VerificationBanner message={banner} testId={testId} />
        <DrawerTitle title={title} titleRenderAs="h1" titleNoWrap={false} marginBottom="8" />
        <CodeInstructions target={target} isFromLink={isFromLink} />
        <form
          ref={codeForm}
          id={name}
          className="par-code-entry__form"
          noValidate
          onSubmit={form.submit}
        >
          <VerificationCodeField
            code={field.value}
            errorMessage={codeFieldError ? describeVerification(codeFieldError) : undefined}
            onChange={changeCode}
          />
          <div ref={resendRow} tabIndex={-1} className="par-code-entry__resend" aria-live="polite">
            <ResendCodeRow
              {...verification}
              isCodeComing={isCodeComing}
              testId={`${testId}-resend`}
              onResend={resend}
            />
          </div>
        </form>
      </DrawerBody>
      <DrawerFooter gap="16">
        <Button
          block
          size={ButtonSize.medium}
          htmlType="submit"
          form={name}
          loading={isChecking}
          disabled={!canVerify}
          testId={`${testId}-verify`}
        >
          {translate('Verify')}
        </Button>
        <SupportLine />
      </DrawerFooter>
    </DrawerContainer>
  );
}
