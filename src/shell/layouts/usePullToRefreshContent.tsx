import { useRef, type ReactNode } from 'react';
import { PullRefresh, type PullRefreshProps } from '~/shell/scroll/PullRefresh';

export type PullToRefresh = Pick<PullRefreshProps, 'isFetching' | 'onRefresh' | 'onScroll'>;

interface PullToRefreshOptions {
  readonly pullToRefresh?: PullToRefresh | undefined;
  readonly children?: ReactNode;
}

/** Lets the content be pulled down; the reference is for the element in which it scrolls. */
export function usePullToRefreshContent({ pullToRefresh, children }: PullToRefreshOptions) {
  const pullRef = useRef<HTMLElement>(null);
  const content = pullToRefresh ? (
    <PullRefresh {...pullToRefresh} getScrollContainer={() => pullRef.current}>
      {children}
    </PullRefresh>
  ) : (
    children
  );
  return { content, pullRef };
}
