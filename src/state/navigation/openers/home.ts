/*
 * Builds navigation to the app's home or to a given home address, as a new entry unless a
 * replacement is asked for.
 */
import { navigate } from '~/state/navigation/navigate';

type InnerNavigation = 'inner' | 'inner:replace';

export function navigateHome(type: InnerNavigation = 'inner') {
  return navigate()({ type, src: '/' });
}

interface HomeUrl {
  readonly homeUrl?: string;
  readonly navigationType?: InnerNavigation;
}

export function navigateToHomeUrl({ homeUrl = '/', navigationType = 'inner' }: HomeUrl = {}) {
  return navigate()({ type: navigationType, src: homeUrl });
}
