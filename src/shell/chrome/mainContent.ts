/** The part of the page that the header's link skips to, and that scrolls. */
export const MAIN_CONTENT_ID = 'main-content';
