import { configureCardPage } from '~/shell/layouts/standalone/pageLayoutConfiguration';

export const STANDALONE_LAYOUT = configureCardPage({ cardCentered: true, hidePageTitle: true });
