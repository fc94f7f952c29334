/*
 * Renders one box, a div unless renderAs names something else, with its layout props turned into
 * class names and its four offsets into an inline style. Unset props add no class, because false
 * and undefined entries drop out of the list. The helpers read the whole props object, so a new
 * shared prop belongs with them rather than here.
 */
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { groundClassNames, offsetStyle, positionClassName, type BoxProps } from './boxProps';
import { spacingClassNames, textFlowClassNames } from './spacing';
import './Layout.css';

export interface LayoutProps extends BoxProps {
  display?: 'block' | 'inline' | 'inline-block';
  centerX?: boolean;
}

/**
 * The class depends on position: fixed with centerX gives rck-layout--center-x-absolute, while
 * relative, inherit or no position gives rck-layout--center-x.
 */
function centerClassName({ centerX, position }: LayoutProps): string | false {
  if (!centerX) return false;
  const isOutOfFlow = position === 'absolute' || position === 'fixed';
  return isOutOfFlow ? 'rck-layout--center-x-absolute' : 'rck-layout--center-x';
}

export function Layout(props: LayoutProps) {
  const { renderAs: Root = 'div', display, position, scrollY, className, testId } = props;

  return (
    <Root
      {...pickAriaProps(props)}
      ref={props.ref}
      className={kitClassNames(
        'rck-layout',
        spacingClassNames(props),
        textFlowClassNames(props),
        display && `rck-layout--display-${display}`,
        positionClassName(position),
        scrollY && 'rck-layout--scroll-y',
        groundClassNames(props),
        centerClassName(props),
        className,
      )}
      style={offsetStyle(props)}
      data-testid={kitTestId('Layout', testId)}
    >
      {props.children}
    </Root>
  );
}
