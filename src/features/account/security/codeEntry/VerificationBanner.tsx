import { AlertBox } from '~/kit/cards/AlertBox';
import { IconType } from '~/kit/icons/iconType';
import {
  describeVerification,
  type VerificationMessage,
} from '~/state/account/verification/verificationMessages';
import './VerificationBanner.css';

interface VerificationBannerProps {
  readonly message: VerificationMessage | null;
  readonly testId: string;
}

/** Stands above the title. It is there without a message too, so that one is read out when it comes. */
export function VerificationBanner({ message, testId }: VerificationBannerProps) {
  return (
    <div role="alert">
      {message && (
        <AlertBox
          fullWidth
          icon={IconType.exclamationCircle}
          className="par-verification-banner"
          testId={`${testId}-alert-banner`}
        >
          {describeVerification(message)}
        </AlertBox>
      )}
    </div>
  );
}
