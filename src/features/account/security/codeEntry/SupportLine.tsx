/*
 * Offers a mail link to the support team for a parent whose code did not arrive.
 */
import { SUPPORT_EMAIL_ADDRESS } from '~/config/screens/support';
import { translate } from '~/config/translate';
import { Link } from '~/kit/buttons/Link';
import { Text } from '~/kit/text/Text';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';

export function SupportLine() {
  const dispatch = useAppDispatch();
  // Used twice: as the link's href and as the target that the click handler passes to navigate.
  const src = `mailto:${SUPPORT_EMAIL_ADDRESS.support}`;
  // translate calls this with the words between {1} and {/1}, so translators decide which part of
  // the sentence is the link.
  const renderLink = (text: string) => (
    <Link
      href={src}
      onClick={(event) => dispatch(navigate(event)({ type: 'external', src, target: '_system' }))}
    >
      {text}
    </Link>
  );
  return (
    <Text renderAs="p" variant="body-2-regular" align="center" className="par-code-entry__support">
      {translate("If you didn't receive the code, please contact our {1}support team{/1}.", {
        1: renderLink,
      })}
    </Text>
  );
}
