/*
 * Renders a decorated box whose radius, shadow, border, background and spacing all become class
 * names. Unlike Layout, it also passes style, id, role and tabIndex straight on to the root. With
 * no props at all it is still white with radius 200.
 */
import type { AriaAttributes, CSSProperties, ElementType, ReactNode } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { spacingClassNames, type SpacingProps } from './spacing';
import './Layout.css';
import './Surface.css';

export interface SurfaceProps extends SpacingProps, AriaAttributes {
  radius?: 0 | 100 | 200 | 300 | 400 | 500 | 600 | 700 | 800;
  shadow?: 0 | 50 | 100 | 200;
  hoverShadow?: boolean;
  withBorder?: boolean;
  backgroundColor?: 'white' | 'grey' | 'primary' | 'secondary' | 'transparent';
  renderAs?: ElementType;
  style?: CSSProperties;
  id?: string;
  role?: string;
  tabIndex?: number;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function Surface(props: SurfaceProps) {
  // Defaults replace only undefined, so radius 0 stays 0 and, being falsy, adds no radius class.
  // It is the way to switch the default radius off.
  const { radius = 200, shadow, hoverShadow, withBorder, backgroundColor = 'white' } = props;
  const { renderAs: Root = 'div', style, id, role, tabIndex, className, children } = props;
  const testId = kitTestId('Surface', props.testId);

  // A plain tag receives the built test id as data-testid, while a component receives it as
  // testId, the prop that the kit's own boxes take.
  return (
    <Root
      {...pickAriaProps(props)}
      id={id}
      role={role}
      tabIndex={tabIndex}
      style={style}
      className={kitClassNames(
        'rck-surface',
        radius && `rck-surface--radius-${radius}`,
        shadow && `rck-surface--shadow-${shadow}`,
        hoverShadow && 'rck-surface--hover-shadow',
        withBorder && 'rck-surface--with-border',
        backgroundColor !== 'transparent' && `rck-surface--background-${backgroundColor}`,
        spacingClassNames(props),
        className,
      )}
      {...(typeof Root === 'string' ? { 'data-testid': testId } : { testId })}
    >
      {children}
    </Root>
  );
}
