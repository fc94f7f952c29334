/*
 * Draws a small circle with a plus or a loader in it, alone or inside a button with an optional
 * label below. The button hands its loader flag on to the circle and keeps the press, the label
 * and the disabled state to itself.
 */
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { ParLoader } from './loading/ParLoader';
import './AddCircle.css';

/** A plus, or what turns while something is added. */
export function AddCircle({ showLoader = false }: { readonly showLoader?: boolean }) {
  return (
    <span className="par-add-circle">
      {showLoader ? (
        <ParLoader size="xxs" />
      ) : (
        <Icon type={IconType.plus} color={IconColor.secondary} />
      )}
    </span>
  );
}

interface AddCircleButtonProps {
  /** Stands below the circle. */
  readonly label?: string;
  readonly disabled?: boolean;
  /**
   * Changes only what the circle shows; presses are governed by `disabled`.
   */
  readonly showLoader?: boolean;
  readonly onClick: () => void;
  readonly className?: string;
  readonly testId?: string;
}

export function AddCircleButton({
  label,
  disabled = false,
  showLoader,
  onClick,
  className,
  testId,
}: AddCircleButtonProps) {
  // Without a label the button is still named "Add" for screen readers. The press is wrapped so
  // that `onClick` gets no event.
  return (
    <TransparentButton
      aria-label={label ?? translate('Add')}
      disabled={disabled}
      className={kitClassNames('par-add-circle-button', className)}
      onClick={() => onClick()}
      testId={testId}
    >
      <AddCircle showLoader={showLoader} />
      {label}
    </TransparentButton>
  );
}
