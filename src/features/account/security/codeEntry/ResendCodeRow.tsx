/*
 * Renders one of four things below the code field: a note that a code is being sent, nothing, a
 * countdown, or a button to send again. The checks run in that order and the first that holds
 * wins.
 */
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Text } from '~/kit/text/Text';
import type { VerificationState } from '~/state/account/verification/verificationSlice';

interface ResendCodeRowProps extends Pick<
  VerificationState,
  'isSending' | 'isSendLocked' | 'secondsLeft'
> {
  /** The first one is sent as soon as the service allows it. */
  readonly isCodeComing: boolean;
  readonly testId: string;
  readonly onResend: () => void;
}

/** Offers another code, or says when there will be one. */
export function ResendCodeRow({
  isSending,
  isSendLocked,
  isCodeComing,
  secondsLeft,
  testId,
  onResend,
}: ResendCodeRowProps) {
  // Comes first so that a running send hides the button, which keeps the parent from asking twice.
  if (isSending) {
    return (
      <Text renderAs="p" variant="body-2-regular">
        {translate('Sending code...')}
      </Text>
    );
  }
  // While sending is locked there is neither a countdown nor a button, whatever secondsLeft says.
  if (isSendLocked) return null;
  // With 30 seconds left the text reads "Sending code in 30s" if the first code is still to come,
  // and "Resend code in 30s" otherwise.
  if (secondsLeft > 0) {
    // Not to be read out every second.
    return (
      <Text renderAs={<p role="timer" aria-live="off" />} variant="body-2-regular">
        {isCodeComing
          ? translate('Sending code in {{seconds}}s', { seconds: secondsLeft })
          : translate('Resend code in {{seconds}}s', { seconds: secondsLeft })}
      </Text>
    );
  }
  return (
    <>
      <Text renderAs="p" variant="body-2-regular">
        {translate("Didn't receive a code?")}
      </Text>
      <Button
        buttonType={ButtonType.plain}
        size={ButtonSize.medium}
        testId={testId}
        onClick={onResend}
      >
        {translate('Send again')}
      </Button>
    </>
  );
}
