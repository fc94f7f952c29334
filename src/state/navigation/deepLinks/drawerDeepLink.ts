import { withoutLaunchParams } from '~/config/launchQuery';
import { isDrawerName, type DrawerName } from '~/state/navigation/drawerNames';
import type { RouteQuery } from '~/state/navigation/history';

export interface DrawerDeepLink {
  readonly drawer: DrawerName;
  readonly params: Readonly<Record<string, string>>;
  readonly initialHistory?: readonly DrawerName[];
}

/** Marks the parameters of the drawer among those of the page. */
const DRAWER_PARAM_PREFIX = /^drw_/;

const SECRETS = ['accessToken', 'refreshToken', 'code', 'authorizationCode'];

/** A drawer shows these as they are, so they come from a page of the app and from no link. */
const SHOWN = ['name', 'iconUrl'];

/** Going back from one of these leads to the list that it belongs to. */
const NOTIFICATION_CENTER_DRAWERS: readonly DrawerName[] = [
  'MessageAlertDetails',
  'SearchAlertDetails',
  'KeyboardSetupInstructions',
];

/** For those who check the guidance, and for no parent. */
const INNER_DRAWERS: readonly DrawerName[] = ['DebugAlertResources'];

/** The drawer that an address asks for; null when it names none that links may open. */
export function parseDrawerDeepLink({ drawer, ...query }: RouteQuery): DrawerDeepLink | null {
  if (typeof drawer !== 'string' || !isDrawerName(drawer)) return null;
  if (INNER_DRAWERS.includes(drawer)) return null;
  const params = Object.entries(query).flatMap(([name, value]) => {
    const text = [value].flat().at(-1);
    return text ? [[name.replace(DRAWER_PARAM_PREFIX, ''), text] as const] : [];
  });
  return {
    drawer,
    params: withoutLaunchParams(Object.fromEntries(params), [...SECRETS, ...SHOWN]),
    ...(NOTIFICATION_CENTER_DRAWERS.includes(drawer) && {
      initialHistory: ['NotificationsCenter'],
    }),
  };
}
