import {
  captureUnhandledErrors,
  tagEventCreationStacks,
} from '~/observers/crashReports/instrumentation';

// A module of its own, so that it runs before the modules that make the store and the screens.
captureUnhandledErrors();
tagEventCreationStacks();
