import '~/platform/youngerFunctions';
import '~/kit/base/fonts.css';
import '~/kit/base/tokens.css';
import '~/kit/base/base.css';
import {
  captureUnhandledErrors,
  tagEventCreationStacks,
} from '~/observers/crashReports/instrumentation';
import { startSessionEarly } from '~/state/session/signOn/earlySession';

function begin(): void {
  captureUnhandledErrors();
  tagEventCreationStacks();
  startSessionEarly();

  // Apart, so that what stands above runs while a slow phone still reads the rest.
  void import('./start').then(
    ({ start }) => start(),
    (error: unknown) => {
      window.dispatchEvent(new Event('startfailed'));
      throw error;
    },
  );
}

// `startWatch` has looked at the browser, and answers a start that fails.
if (!document.documentElement.hasAttribute('data-too-old')) begin();
