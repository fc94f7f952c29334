const REDACTED = '[redacted]';

/**
 * The parameters of pages, modals and drawers that say nothing of a person. Others carry the names of
 * apps, websites or people: what is new stays in the app until it is entered here.
 */
const HARMLESS_PARAMS: ReadonlySet<string> = new Set([
  'affiliation',
  'deviceId',
  'drawer',
  'isOnboarding',
  'mode',
  'nowCardState',
  'origin',
  'platform',
  'policyAction',
  'profileId',
  'profileUid',
  'routineUid',
  'scheduleUid',
  'status',
  'step',
  'tab',
  'timeSlotUid',
  'type',
]);
const HARMLESS_VALUE = /^[\w-]{0,64}$/;

const WORD = /^[a-z][\w-]*$/i;
const ID = /^(\d{1,12}|[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12})$/i;

/** A route ends where the text around it goes on: no address has blanks in it. */
const ROUTE_IN_TEXT = /#(\/\S*)/g;

function isHarmless(name: string, value: unknown): boolean {
  return HARMLESS_PARAMS.has(name.replace(/^drw_/, '')) && HARMLESS_VALUE.test(String(value));
}

/** A modal may be about one thing that its path names: an app, a device. */
function redactPath(path: string): string {
  const segments = path.split('/');
  const modal = segments.indexOf('modal');
  const isKept = (segment: string, index: number) =>
    segment === '' || ID.test(segment) || (WORD.test(segment) && (modal < 0 || index <= modal + 1));
  return segments.map((segment, index) => (isKept(segment, index) ? segment : REDACTED)).join('/');
}

/** What may be told of a place in the app, "/profiles/7/rules?drawer=X": where it is, not of whom. */
export function redactRoute(route: string): string {
  const [path = '', ...rest] = route.split('?');
  if (rest.length === 0) return redactPath(path);
  const pairs = rest.join('?').split('&');
  const safe = pairs.map((pair) => {
    const [name = '', ...value] = pair.split('=');
    if (value.length === 0) return pair && REDACTED;
    return isHarmless(name, value.join('=')) ? pair : `${WORD.test(name) ? name : ''}=${REDACTED}`;
  });
  return `${redactPath(path)}?${safe.join('&')}`;
}

/** The same for the query of a route that was taken apart. */
export function redactRouteQuery(query: Readonly<Record<string, unknown>>) {
  return Object.fromEntries(
    Object.entries(query).filter(([name, value]) => isHarmless(name, value)),
  );
}

/** The same for addresses of the app wherever they stand in a text. */
export function redactRoutesInText(text: string): string {
  return text.replace(ROUTE_IN_TEXT, (_found, route: string) => `#${redactRoute(route)}`);
}
