import type { ComponentType } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { useScreenSize } from './useScreenSize';

interface VariantProps {
  readonly className?: string;
}

type LayoutVariantChooserProps<Props extends VariantProps> = Props & {
  /** For phones and tablets. */
  readonly mobile: ComponentType<Props>;
  readonly desktop: ComponentType<Props>;
};

export function LayoutVariantChooser<Props extends VariantProps>({
  mobile: Mobile,
  desktop: Desktop,
  className,
  ...others
}: LayoutVariantChooserProps<Props>) {
  const { isMobile, isTablet } = useScreenSize();
  const Variant = isMobile || isTablet ? Mobile : Desktop;
  const props = { ...others, className: kitClassNames('par-layout', className) };
  return <Variant {...(props as unknown as Props)} />;
}
