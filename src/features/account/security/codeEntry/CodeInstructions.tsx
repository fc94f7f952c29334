import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Text } from '~/kit/text/Text';
import { renderStrong } from '~/shell/widgets/renderStrong';
import { getAccount } from '~/state/account/accountSelectors';
import { getVerification } from '~/state/account/verificationSelectors';
import type { VerificationTarget } from '~/state/account/verificationSlice';
import type { RootState } from '~/state/core/rootState';
import { maskPhoneNumber } from './maskPhoneNumber';

function describe(target: VerificationTarget, recipient: string, isCodeOwed: boolean) {
  if (isCodeOwed) {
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

/** Says where to look for the code. */
export function CodeInstructions({ target }: { readonly target: VerificationTarget }) {
  const { email, telephone } = useSelector(getAccount);
  const { isCodeOwed } = useSelector((state: RootState) => getVerification(state, target));
  const recipient = target === 'security2FA' ? email : maskPhoneNumber(telephone);
  return (
    <Text renderAs="p" className="par-code-entry__instructions">
      {describe(target, recipient, isCodeOwed)}
    </Text>
  );
}
