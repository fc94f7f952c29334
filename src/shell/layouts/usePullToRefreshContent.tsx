import { useRef, type ReactNode } from 'react';
import { PullRefresh, type PullRefreshProps } from '~/shell/scroll/PullRefresh';

export type PullToRefresh = Pick<
  PullRefreshProps,
  'isFetching' | 'onRefresh' | 'onScroll' | 'isDisabled'
>;

/** For a width at which a page isn't pulled: its content stays in the same elements. */
export function withoutPulling(pull: PullToRefresh | undefined): PullToRefresh | undefined {
  return pull && { onRefresh: pull.onRefresh, isFetching: false, isDisabled: true };
}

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
