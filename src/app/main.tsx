import '~/kit/base/fonts.css';
import '~/kit/base/tokens.css';
import '~/kit/base/base.css';
import {
  captureUnhandledErrors,
  tagEventCreationStacks,
} from '~/observers/crashReports/instrumentation';
import { startSessionEarly } from '~/state/session/signOn/earlySession';

captureUnhandledErrors();
tagEventCreationStacks();
startSessionEarly();

// Apart, so that what stands above runs while a slow phone still reads the rest.
void import('./start').then(({ start }) => start());
