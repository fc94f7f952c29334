import type { ReactNode } from 'react';
import { Tooltip } from '~/kit/overlay/tooltip/Tooltip';

interface RailTooltipProps {
  readonly title: string;
  readonly children: ReactNode;
}

/** Brings its own trigger: the kit's takes the focus, which only the items of a menu may. */
export function RailTooltip({ title, children }: RailTooltipProps) {
  return (
    <Tooltip title={title} placement="right" shouldWrapTrigger={false}>
      <div className="par-kids-selector-desktop__tooltip-trigger">{children}</div>
    </Tooltip>
  );
}
