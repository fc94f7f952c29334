import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { useScreenSize } from './useScreenSize';

interface VariantProps {
  readonly className?: string;
}

type LayoutVariantChooserProps<Props extends VariantProps> = Props & {
  /** For phones and tablets. */
  readonly mobile: (props: Props) => ReactNode;
  readonly desktop: (props: Props) => ReactNode;
};

/**
 * The variants are called, and so can't use hooks. As components they would be two trees, and a
 * window that changes its width would lose whatever was begun on its page.
 */
export function LayoutVariantChooser<Props extends VariantProps>({
  mobile,
  desktop,
  className,
  ...others
}: LayoutVariantChooserProps<Props>) {
  const { isMobile, isTablet } = useScreenSize();
  const render = isMobile || isTablet ? mobile : desktop;
  const props = { ...others, className: kitClassNames('par-layout', className) };
  return render(props as unknown as Props);
}
