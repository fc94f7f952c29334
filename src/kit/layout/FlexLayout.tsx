/*
 * Draws a flex container whose class names and offset style are both computed from its properties.
 */
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitTestId } from '~/kit/base/testIds';
import { offsetStyle } from './boxProps';
import { flexLayoutClassNames, type FlexBoxProps } from './flexClassNames';
import './Layout.css';
import './FlexLayout.css';

export interface FlexLayoutProps extends FlexBoxProps {
  /** For kit components that build their own test id. */
  'data-testid'?: string;
}

export function FlexLayout(props: FlexLayoutProps) {
  const { renderAs: Root = 'div', testId, 'data-testid': givenTestId } = props;

  // Properties are not spread onto the root: beyond the aria ones, an attribute has to be named
  // here to arrive. A test id built from testId wins over a ready-made data-testid.
  return (
    <Root
      {...pickAriaProps(props)}
      ref={props.ref}
      className={flexLayoutClassNames(props)}
      style={offsetStyle(props)}
      data-testid={kitTestId('FlexLayout', testId) ?? givenTestId}
    >
      {props.children}
    </Root>
  );
}
