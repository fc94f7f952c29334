/*
 * Renders one wide button, made of a shield picture, two lines of text and a chevron, that leads
 * to the account security page by dispatching a navigation when clicked. It takes no props and
 * doesn't check whether the account needs the advice, so the parent decides when to show it.
 */
import { ACCOUNT_SECURITY_PATH } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import shieldPicture from '~/shell/illustrations/two-factor.svg';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goTo } from '~/state/navigation/navigate';
import './TwoStepBanner.css';

/** Recommends two-step verification to who has none. */
export function TwoStepBanner() {
  const dispatch = useAppDispatch();
  // The picture's empty alt marks it as decoration, so a screen reader names the button by its two
  // texts alone.
  return (
    <TransparentButton
      className="par-two-step-banner"
      onClick={() => dispatch(goTo(ACCOUNT_SECURITY_PATH))}
    >
      <img src={shieldPicture} alt="" width={24} height={24} />
      <span>
        <Text variant="body-2-semibold" color="success">
          {translate('Add extra protection')}
        </Text>
        <Text variant="body-2-regular">
          {translate('Turn on 2-step verification to keep your account secure.')}
        </Text>
      </span>
      <Icon type={IconType.chevronRight} color={IconColor.success} />
    </TransparentButton>
  );
}
