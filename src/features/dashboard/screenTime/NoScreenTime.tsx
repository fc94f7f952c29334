import type { ReactNode } from 'react';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';

export function NoScreenTime({ children }: { readonly children: ReactNode }) {
  return (
    <EmptyPlaceholder
      centered
      fillAvailableSpace
      smallText
      maxWidth="75%"
      icon={<Icon type={IconType.clock} size={IconSize.x4} color={IconColor.grayLight} />}
      text={children}
    />
  );
}
