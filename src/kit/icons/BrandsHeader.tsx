/*
 * Renders a centred row of platform icons, or the caller's children in the same wrapper.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { Icon } from './Icon';
import { IconColor, IconFamily, IconSize, IconType } from './iconType';
import './BrandsHeader.css';

interface BrandsHeaderProps {
  testId?: string;
  className?: string;
  children?: ReactNode;
}

/**
 * The icons appear in this order. Each type also serves as the React key, so an entry must not
 * occur twice. The list stands outside the component because it depends on no prop.
 */
const PLATFORMS = [IconType.windows, IconType.apple, IconType.chrome, IconType.android];

export const BrandsHeader = memo(function BrandsHeader({
  testId,
  className,
  children,
}: BrandsHeaderProps) {
  // Only `null` or `undefined` children bring up the default row; `false` or an empty string
  // leaves the wrapper empty.
  return (
    <div
      className={kitClassNames('rck-brands-header', className)}
      data-testid={kitTestId('BrandsHeader', testId)}
    >
      {children ?? (
        <FlexLayout mainaxis="row" mainaxisAlignment="center">
          {PLATFORMS.map((type) => (
            <Icon
              key={type}
              type={type}
              family={IconFamily.brands}
              color={IconColor.primary}
              size={IconSize.lg}
            />
          ))}
        </FlexLayout>
      )}
    </div>
  );
});
