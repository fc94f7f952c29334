import { accountRoutes } from './calls/account/account';
import { activityRoutes } from './calls/activity/activity';
import { alertRoutes } from './calls/activity/alerts';
import { appRoutes } from './calls/rules/apps';
import { campaignRoutes } from './calls/account/campaigns';
import { contactRoutes } from './calls/rules/contacts';
import { deviceRoutes } from './calls/children/devices';
import { deviceUserRoutes } from './calls/children/deviceUsers';
import { drawingRoutes } from './calls/files/drawings';
import { flagRoutes } from './calls/flags';
import { optionRoutes } from './calls/account/options';
import { parentRoutes } from './calls/account/parents';
import { pictureRoutes } from './calls/files/pictures';
import { placeRoutes } from './calls/children/places';
import { profileRoutes } from './calls/children/profiles';
import { receiverRoutes } from './calls/receivers';
import { restrictionRoutes } from './calls/rules/restrictions';
import { routineRoutes } from './calls/rules/routines';
import { ruleRoutes } from './calls/rules/rules';
import { schoolRoutes } from './calls/school/school';
import { soundRoutes } from './calls/files/sounds';
import { staticMapRoutes } from './calls/files/staticMaps';
import { studentRoutes } from './calls/school/students';
import { summaryRoutes } from './calls/activity/summaries';
import { tokenRoutes } from './calls/account/tokens';
import { verificationRoutes } from './calls/account/verification';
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
