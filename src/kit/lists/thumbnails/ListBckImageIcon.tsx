/*
 * Draws an empty div that shows an image as its background, with the address quoted by cssUrl.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { cssUrl } from './cssUrl';
import './ListBckImageIcon.css';

interface ListBckImageIconProps {
  url: string;
  className?: string;
  testId?: string;
}

export function ListBckImageIcon({ url, className, testId }: ListBckImageIconProps) {
  // The test id starts with ListItemBrandIcon, not the component's name, so queries must use that.
  return (
    <div
      className={kitClassNames('rck-list-item-bck-image-icon', className)}
      style={{ backgroundImage: cssUrl(url) }}
      data-testid={kitTestId('ListItemBrandIcon', testId)}
    />
  );
}
