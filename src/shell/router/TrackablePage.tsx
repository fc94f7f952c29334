/*
 * Wraps a page component so that showing it sends a page view. Location and route parameters come
 * from the store, `paramsFromRouter` turns them into event properties, and a change in these
 * starts a new timer. The wrapped component gets its props unchanged.
 */
import { useEffect, useEffectEvent, type ComponentType } from 'react';
import { useSelector } from 'react-redux';
import type { PageNames } from '~/observers/names/pages';
import { page, type EventProperties } from '~/observers/track';
import { getCurrentLocation, getRouteParams } from '~/state/navigation/routingSelectors';

const TRACKING_DEBOUNCE_TIME_MS = 500;

interface TrackedRouter {
  readonly location: ReturnType<typeof getCurrentLocation>;
  readonly params: ReturnType<typeof getRouteParams>;
}

/** Reports a page view once the page has stood for a moment, and again when its properties change. */
export function TrackablePage<Props extends object>(
  Component: ComponentType<Props>,
  pageName: PageNames | ((props: Props) => PageNames),
  paramsFromRouter?: (router: TrackedRouter, props: Props) => EventProperties,
) {
  function Tracked(props: Props) {
    const location = useSelector(getCurrentLocation);
    const params = useSelector(getRouteParams);
    const properties = paramsFromRouter?.({ location, params }, props);

    // Reads the props and properties of the latest render when the timer fires, without being a
    // dependency of the effect.
    const report = useEffectEvent(() => {
      page(typeof pageName === 'function' ? pageName(props) : pageName, properties);
    });
    // The properties may be a new object on each render, so their text is compared. Without
    // `paramsFromRouter` it stays undefined, and the page is reported once per mount.
    const fingerprint = JSON.stringify(properties);
    useEffect(() => {
      const timer = setTimeout(() => report(), TRACKING_DEBOUNCE_TIME_MS);
      // A page left, or changed again, within 500 ms sends nothing for the earlier state.
      return () => clearTimeout(timer);
    }, [fingerprint]);

    return <Component {...props} />;
  }
  Tracked.displayName = `TrackablePage(${Component.displayName ?? (Component.name || 'Component')})`;
  return Tracked;
}
