import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton, type TransparentButtonProps } from './TransparentButton';
import './IconButton.css';

interface IconButtonProps extends TransparentButtonProps {
  /** What the icon says, for who doesn't see it. */
  readonly 'aria-label': string;
}

/** A button that shows only an icon. */
export function IconButton({ className, ...button }: IconButtonProps) {
  return <TransparentButton {...button} className={kitClassNames('rck-icon-button', className)} />;
}
