/*
 * Renders an outer div that takes the spacing, aria and other root props, and inside it a
 * container, a ul by default, that holds the children and their gap. Unlike List it accepts any
 * child, elements and plain text alike. Elements are given the list's test id as parentTestId.
 */
import {
  Children,
  Fragment,
  isValidElement,
  type AriaAttributes,
  type ElementType,
  type ReactNode,
  type Ref,
} from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { spacingClassNames, type SpacingProps } from '~/kit/layout/spacing';
import { cloneWithProps } from './items/cloneWithProps';
import { ContentSeparator, type SeparatorColor, type SeparatorSpacing } from './ContentSeparator';
import '~/kit/layout/Layout.css';
import './ListV2.css';
import './ListV2.generated.css';

export interface ListV2Props extends SpacingProps, AriaAttributes {
  gap?: '0' | '4' | '8' | '12' | '16' | '24' | '32';
  /** A line after each child. */
  separator?: boolean | { color?: SeparatorColor; spacing?: SeparatorSpacing };
  renderAs?: ElementType;
  id?: string;
  role?: string;
  tabIndex?: number;
  className?: string;
  testId?: string;
  children?: ReactNode;
  /**
   * Points at the outer div, not at the container that renderAs changes.
   */
  ref?: Ref<HTMLDivElement>;
}

export function ListV2(props: ListV2Props) {
  const { gap, separator, renderAs: Container = 'ul', testId } = props;
  // With separator set to true both defaults apply; an object may give just one of them, so {
  // color: 'dark' } keeps spacing '0'.
  const { color = 'light', spacing = '0' } = typeof separator === 'object' ? separator : {};

  return (
    <div
      {...pickAriaProps(props)}
      ref={props.ref}
      id={props.id}
      role={props.role}
      tabIndex={props.tabIndex}
      className={kitClassNames('rck-list-v2', spacingClassNames(props), props.className)}
      data-testid={kitTestId('List', testId)}
    >
      <Container
        className={kitClassNames('rck-list-v2__container', gap && `rck-list-v2--gap-${gap}`)}
      >
        {Children.map(props.children, (child) => {
          // Skipped children leave no separator behind either.
          if (child == null || typeof child === 'boolean') return null;
          // The separator follows its child in the same fragment, after the last child too. A ul
          // may hold only list items, so there the line is drawn as an li, and elsewhere as a div.
          return (
            <Fragment key={isValidElement(child) ? child.key : undefined}>
              {isValidElement(child) ? cloneWithProps(child, { parentTestId: testId }) : child}
              {separator && (
                <ContentSeparator
                  renderAs={Container === 'ul' ? 'li' : 'div'}
                  color={color}
                  spacing={spacing}
                />
              )}
            </Fragment>
          );
        })}
      </Container>
    </div>
  );
}
