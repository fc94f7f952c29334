import { parseLaunchQuery } from '~/config/launchQuery';

/** The service's own staff look at an account: nothing that they do counts. */
export function isTrackingDisabledByQuery(search = window.location.search): boolean {
  return parseLaunchQuery(search)['faradayCage'] === 'activated';
}
