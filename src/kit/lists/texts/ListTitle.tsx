/*
 * Draws a title whose alignment and line limit become class modifiers, memoised on its properties.
 */
import { memo } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import type { ListTextProps } from './listTextType';
import './listText.css';
import './ListTitle.css';

interface ListTitleProps extends ListTextProps {
  /**
   * True by default, which wraps the content in a strong tag. A row that wants a plain title must
   * pass false, since leaving it out keeps the bold.
   */
  isBold?: boolean;
}

export const ListTitle = memo(function ListTitle({
  align = 'left',
  allowLines,
  isBold = true,
  renderAs: Element = 'p',
  className,
  testId,
  parentTestId,
  children,
}: ListTitleProps) {
  return (
    <Element
      className={kitClassNames(
        'rck-list-title',
        `rck-list-title--align-${align}`,
        allowLines && `rck-list-title--ellipsis-for-${allowLines}`,
        className,
      )}
      data-testid={kitTestId('ListTitle', joinTestIds(parentTestId, testId))}
    >
      {isBold ? <strong>{children}</strong> : children}
    </Element>
  );
});
