import { askForCookieTokenEarly } from '~/state/session/signOn/cookieToken';

// A module of its own, so that it runs before the modules that make the store and the screens.
askForCookieTokenEarly();
