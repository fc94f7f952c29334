import { accountRoutes } from './calls/account';
import { activityRoutes } from './calls/activity';
import { alertRoutes } from './calls/alerts';
import { appRoutes } from './calls/apps';
import { campaignRoutes } from './calls/campaigns';
import { contactRoutes } from './calls/contacts';
import { deviceRoutes } from './calls/devices';
import { deviceUserRoutes } from './calls/deviceUsers';
import { drawingRoutes } from './calls/drawings';
import { flagRoutes } from './calls/flags';
import { optionRoutes } from './calls/options';
import { parentRoutes } from './calls/parents';
import { pictureRoutes } from './calls/pictures';
import { placeRoutes } from './calls/places';
import { profileRoutes } from './calls/profiles';
import { receiverRoutes } from './calls/receivers';
import { restrictionRoutes } from './calls/restrictions';
import { routineRoutes } from './calls/routines';
import { ruleRoutes } from './calls/rules';
import { schoolRoutes } from './calls/school';
import { soundRoutes } from './calls/sounds';
import { staticMapRoutes } from './calls/staticMaps';
import { studentRoutes } from './calls/students';
import { summaryRoutes } from './calls/summaries';
import { tokenRoutes } from './calls/tokens';
import { verificationRoutes } from './calls/verification';
import { dashboardRoutes } from './pages/dashboard';
import { joinRoutes } from './pages/join';
import { signOnRoutes } from './pages/signOn';
import type { Route } from './routes';

/** Everything that the sandbox answers. A more exact address stands before one with names in it. */
export const callRoutes: readonly Route[] = [
  ...tokenRoutes,
  ...accountRoutes,
  ...verificationRoutes,
  ...parentRoutes,
  ...optionRoutes,
  ...campaignRoutes,
  ...profileRoutes,
  ...deviceRoutes,
  ...deviceUserRoutes,
  ...contactRoutes,
  ...ruleRoutes,
  ...restrictionRoutes,
  ...routineRoutes,
  ...placeRoutes,
  ...activityRoutes,
  ...summaryRoutes,
  ...appRoutes,
  ...alertRoutes,
  ...schoolRoutes,
  ...studentRoutes,
  ...pictureRoutes,
  ...staticMapRoutes,
  ...drawingRoutes,
  ...soundRoutes,
  ...flagRoutes,
  ...signOnRoutes,
  ...joinRoutes,
  ...dashboardRoutes,
  ...receiverRoutes,
];
