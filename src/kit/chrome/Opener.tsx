/*
 * Picks the icon and classes that tell open from closed. It keeps no state and has no click
 * handler, so the parent owns `open`.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import './Opener.css';

export interface OpenerProps {
  type: 'chevron' | 'more' | 'sideChevron';
  open?: boolean;
  color?: IconColor;
  size?: IconSize;
  testId?: string;
}

/**
 * Has no entry for "more", so it may be read only when `turns` is true.
 */
const TURNING_ICON = { chevron: IconType.angleUp, sideChevron: IconType.angleLeft };

/** Shows whether a part is open; the chevrons turn between the two, plus and minus change places. */
export function Opener({
  type,
  open = false,
  color = IconColor.secondary,
  size = IconSize.regular,
  testId,
}: OpenerProps) {
  // An open "chevron" keeps `angleUp` and gets the class ending in "rotate-opened"; an open "more"
  // shows `minus` and gets no rotate class.
  const turns = type !== 'more';
  const swappedIcon = open ? IconType.minus : IconType.plus;

  return (
    <Icon
      type={turns ? TURNING_ICON[type] : swappedIcon}
      color={color}
      size={size}
      className={kitClassNames(
        'rck-opener rck-opener--animation',
        turns && `rck-opener--animation-rotate${open ? '-opened' : ''}`,
      )}
      testId={kitTestId('Opener', testId)}
    />
  );
}
