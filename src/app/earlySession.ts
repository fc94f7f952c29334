import { startSessionEarly } from '~/state/session/signOn/earlySession';

// A module of its own, so that it runs before the modules that make the store and the screens.
startSessionEarly();
