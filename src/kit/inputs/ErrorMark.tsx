import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import './ErrorMark.css';

/** Begins the small text under a field that is in error, which colour alone would not tell. */
export function ErrorMark() {
  return (
    <Icon
      type={IconType.exclamationCircle}
      family={IconFamily.solid}
      size={IconSize.xs}
      className="rck-error-mark"
    />
  );
}
