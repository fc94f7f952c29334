import { configureCardPage } from '~/shell/layouts/pageLayoutConfiguration';

export const STANDALONE_LAYOUT = configureCardPage({ cardCentered: true, hidePageTitle: true });
