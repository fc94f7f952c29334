/** The event in which the host hands a text to its page. */
export const PAGE_MESSAGE_EVENT = 'zor-adozez:message';
