import { useEffect, useEffectEvent, useRef, type ComponentType } from 'react';
import { findScroller } from './findScroller';
import { onAnyScroll } from './onAnyScroll';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import './InfiniteScroll.css';

/** How far from its end a list asks for more. */
const DISTANCE_TO_END = 100;

interface InfiniteScrollProps {
  readonly hasMore: boolean;
  readonly isFetching: boolean;
  /** The last page did not come: the list waits until it is asked for again. */
  readonly hasFailed?: boolean;
  readonly handleMore: () => void;
}

function isNearEnd({ scrollTop, clientHeight, scrollHeight }: Element): boolean {
  return scrollTop + clientHeight >= scrollHeight - DISTANCE_TO_END;
}

/** Gives a list that asks for its next page when the parent comes near its end. */
export function InfiniteScroll<Props extends object>(Component: ComponentType<Props>) {
  function Scrolled(props: Props & InfiniteScrollProps) {
    const { hasMore, isFetching, hasFailed, handleMore } = props;
    const end = useRef<HTMLDivElement>(null);
    const askedAt = useRef(0);

    const askForMore = useEffectEvent(() => {
      if (!hasMore || isFetching || hasFailed) return;
      askedAt.current = end.current?.offsetTop ?? 0;
      handleMore();
    });

    useEffect(
      () =>
        onAnyScroll((box) => {
          // Other boxes of the page scroll as well, such as the children's names.
          if (isNearEnd(box) && box.contains(end.current)) askForMore();
        }),
      [],
    );

    // A page too short to scroll could never ask. After a failure it has not grown, and waits, unless
    // the list knows better: a page may have brought nothing that shows.
    useEffect(() => {
      const element = end.current;
      if (!element || isFetching) return;
      if (hasFailed === undefined && element.offsetTop === askedAt.current) return;
      if (isNearEnd(findScroller(element))) askForMore();
    }, [isFetching, hasMore, hasFailed]);

    return (
      <>
        <Component {...props} />
        <div ref={end}>
          {isFetching && hasMore && (
            <div className="infiniteScroll-container">
              <ParLoader />
            </div>
          )}
        </div>
      </>
    );
  }
  Scrolled.displayName = `InfiniteScroll(${Component.displayName ?? (Component.name || 'Component')})`;
  return Scrolled;
}
