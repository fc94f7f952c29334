/*
 * Draws a text whose alignment, size and line limit become class modifiers on a tag that the
 * caller may choose.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import type { ListTextProps, ListTextSize } from './listTextType';
import './listText.css';
import './ListSecondaryText.css';

interface ListSecondaryTextProps extends ListTextProps {
  fontSize?: ListTextSize;
}

/**
 * renderAs is renamed with a capital because JSX reads a lower-case name as a literal tag. An
 * allowLines of 2 adds the modifier ellipsis-for-2, and without it none is added.
 */
export function ListSecondaryText({
  align = 'left',
  fontSize = 's',
  allowLines,
  renderAs: Element = 'p',
  className,
  testId,
  parentTestId,
  children,
}: ListSecondaryTextProps) {
  return (
    <Element
      className={kitClassNames(
        'rck-list-secondary-text',
        `rck-list-secondary-text--align-${align}`,
        `rck-list-secondary-text--fsize-${fontSize}`,
        allowLines && `rck-list-secondary-text--ellipsis-for-${allowLines}`,
        className,
      )}
      data-testid={kitTestId('ListSecondaryText', joinTestIds(parentTestId, testId))}
    >
      {children}
    </Element>
  );
}
