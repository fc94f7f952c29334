import { accountRoutes } from './calls/account';
import { deviceRoutes } from './calls/devices';
import { flagRoutes } from './calls/flags';
import { optionRoutes } from './calls/options';
import { pictureRoutes } from './calls/pictures';
import { profileRoutes } from './calls/profiles';
import { receiverRoutes } from './calls/receivers';
import { schoolRoutes } from './calls/school';
import { tokenRoutes } from './calls/tokens';
import { signOnRoutes } from './pages/signOn';
import type { Route } from './routes';

/** Everything that the sandbox answers. A more exact address stands before one with names in it. */
export const callRoutes: readonly Route[] = [
  ...tokenRoutes,
  ...accountRoutes,
  ...optionRoutes,
  ...profileRoutes,
  ...deviceRoutes,
  ...schoolRoutes,
  ...pictureRoutes,
  ...flagRoutes,
  ...signOnRoutes,
  ...receiverRoutes,
];
