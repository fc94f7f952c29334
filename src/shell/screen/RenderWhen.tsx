import { useEffect, useRef, type ReactNode } from 'react';
import { SCREEN_SIZE_MEDIA_QUERIES, type ScreenSize } from './screenSize';
import { useMediaQuery } from './useMediaQuery';

interface MatcherProps {
  readonly query: string;
  readonly onChange?: (isMatching: boolean) => void;
  readonly children: ReactNode;
}

function Matcher({ query, onChange, children }: MatcherProps) {
  const isMatching = useMediaQuery(query);
  const told = useRef(isMatching);

  useEffect(() => {
    if (told.current === isMatching) return;
    told.current = isMatching;
    onChange?.(isMatching);
  }, [isMatching, onChange]);

  return isMatching ? children : null;
}

interface CommonProps {
  /** Called when the window starts or stops to be of the size. */
  readonly onChange?: (isMatching: boolean) => void;
}

type RenderWhenProps = CommonProps &
  (
    | { readonly screenSize: ScreenSize; readonly children?: ReactNode }
    | {
        readonly screenSize: readonly ScreenSize[];
        readonly children: (size: ScreenSize) => ReactNode;
      }
  );

/**
 * Shows its children while the window has the size. With several sizes, the children are a
 * function that gives the content for each.
 */
export function RenderWhen({ screenSize, children, onChange }: RenderWhenProps): ReactNode {
  if (typeof screenSize === 'string' && typeof children !== 'function') {
    return SCREEN_SIZE_MEDIA_QUERIES[screenSize].map((query) => (
      <Matcher key={query} query={query} onChange={onChange}>
        {children}
      </Matcher>
    ));
  }
  if (Array.isArray(screenSize) && typeof children === 'function') {
    return (screenSize as readonly ScreenSize[]).map((size) => (
      <RenderWhen key={size} screenSize={size} onChange={onChange}>
        {children(size)}
      </RenderWhen>
    ));
  }
  throw new Error(
    'Invalid Props, children as function must to use screenSize as Array<ScreenSize>',
  );
}
