import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import './ErrorMark.css';

/** Begins the text under a field that is in error, which colour alone would not tell. */
export function ErrorMark() {
  return (
    <Icon
      type={IconType.exclamationCircle}
      family={IconFamily.solid}
      size={IconSize.regular}
      className="rck-error-mark"
    />
  );
}
