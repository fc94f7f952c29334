/*
 * Tells the parent where the code went or will go, by email or by text. The component works out
 * from the verification state whether a code was sent, picks the recipient from the account and
 * leaves the wording to a helper. The phone number is masked before it is shown.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Text } from '~/kit/text/Text';
import { renderStrong } from '~/shell/widgets/renderStrong';
import { getAccount } from '~/state/account/accountSelectors';
import {
  getVerification,
  getVerificationBanner,
} from '~/state/account/verification/verificationSelectors';
import type { VerificationTarget } from '~/state/account/verification/verificationSlice';
import type { RootState } from '~/state/core/rootState';
import { maskPhoneNumber } from './maskPhoneNumber';

/**
 * An unsent code gets the same sentence for both targets; only the sentence for a sent code
 * differs between email and phone.
 */
function describe(target: VerificationTarget, recipient: string, isSent: boolean) {
  if (!isSent) {
    return translate("We'll send a code to {1}{{recipient}}{/1}.", { recipient, 1: renderStrong });
  }
  return target === 'security2FA'
    ? translate('Enter the code we sent to {1}{{Email}}{/1}.', {
        Email: recipient,
        1: renderStrong,
      })
    : translate("We've sent a verification code by text to {{phoneNumber}}", {
        phoneNumber: recipient,
      });
}

interface CodeInstructionsProps {
  readonly target: VerificationTarget;
  /** Of a link that came with a code. */
  readonly isFromLink: boolean;
}

/** Says where to look for the code, unless there is none and none will come by itself. */
export function CodeInstructions({ target, isFromLink }: CodeInstructionsProps) {
  const { email, telephone } = useSelector(getAccount);
  const { code } = useSelector((state: RootState) => getVerification(state, target));
  const banner = useSelector((state: RootState) => getVerificationBanner(state, target));
  // A link is taken as proof of a code only while the state is still 'unknown'. For example,
  // 'unknown' from a link counts as sent, but 'owed' from the same link does not.
  const isSent = code === 'sent' || (code === 'unknown' && isFromLink);
  // A banner already explains why no code is there, and after a link none is sent unasked, so a
  // promise to send one would be wrong in both cases.
  if (!isSent && (banner || isFromLink)) return null;
  const recipient = target === 'security2FA' ? email : maskPhoneNumber(telephone);
  return (
    <Text renderAs="p" className="par-code-entry__instructions">
      {describe(target, recipient, isSent)}
    </Text>
  );
}
