/*
 * Builds the head of a card, either from a banner alone or from a title and an action. Plain texts
 * get their element here, a heading or a link, while given elements are cloned with the attributes
 * they need. The result goes into a div or to the wrapper, which then has to put the class name on
 * an element of its own.
 */
import type { MouseEvent, ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import type { ColorType } from '~/kit/base/colorType';
import { kitTestId } from '~/kit/base/testIds';
import { Link } from '~/kit/buttons/Link';
import { cloneWithProps } from '~/kit/lists/items/cloneWithProps';

export interface CardHeaderProps {
  title?: string | ReactElement;
  type?: ColorType;
  border?: boolean;
  /** Stands alone, in place of the title and the action. */
  banner?: ReactElement;
  actionElement?: string | ReactElement;
  onClickAction?: (event: MouseEvent<HTMLElement>) => void;
  /** Draws the header's own element, for example as a link. */
  wrapper?: (content: ReactNode, className: string) => ReactNode;
  testId?: string;
}

const TITLE = 'rck-card__header__title';

export function CardHeader({
  title,
  type,
  border = false,
  banner,
  actionElement,
  onClickAction,
  wrapper,
  testId,
}: CardHeaderProps) {
  const className = kitClassNames(
    'rck-card__header',
    border && 'rck-card__header--with-border',
    banner && 'rck-card__header--with-banner',
    `rck-card__header--header-colors-${type}`,
  );

  const renderTitle = () => {
    const titleTestId = kitTestId('Card', testId, 'CardHeader__title');
    if (!title) return null;
    if (typeof title === 'string') {
      return (
        <h4 className={`${TITLE} ${TITLE}--only-text`} data-testid={titleTestId}>
          {title}
        </h4>
      );
    }
    // A given element keeps its own tag: it gets the title's class and test id, but no h4 around
    // it.
    return cloneWithProps(title, {
      className: `${TITLE} ${TITLE}--custom-component`,
      'data-testid': titleTestId,
    });
  };

  // A text becomes a link even without a handler, an element only with one. A bare icon therefore
  // carries the test id itself, while an icon with a handler leaves it to the link around it.
  const renderAction = () => {
    const actionTestId = kitTestId('Card', testId, 'CardHeader__action');
    if (!actionElement) return null;
    return (
      <span className="rck-card__action rck-card__action--right">
        {onClickAction || typeof actionElement === 'string' ? (
          <Link onClick={onClickAction} testId={actionTestId}>
            {actionElement}
          </Link>
        ) : (
          cloneWithProps(actionElement, { 'data-testid': actionTestId })
        )}
      </span>
    );
  };

  // A banner hides a title and an action that are given along with it.
  const content = banner ?? (
    <>
      {renderTitle()}
      {renderAction()}
    </>
  );
  return wrapper ? wrapper(content, className) : <div className={className}>{content}</div>;
}
