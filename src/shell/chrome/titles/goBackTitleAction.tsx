/*
 * Builds the back arrow as a TitleAction, so that MobileHeader and TitleWithBackAction show the
 * same icon under the same translated label.
 */
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import type { TitleAction } from './TitleWithActions';

interface GoBackOptions {
  readonly onArrowBackClick: () => void;
}

export function goBackTitleAction({ onArrowBackClick }: GoBackOptions): TitleAction {
  return {
    icon: <Icon type={IconType.arrowLeft} size={IconSize.sm} color={IconColor.black} />,
    label: translate('Go back'),
    onClick: onArrowBackClick,
  };
}
