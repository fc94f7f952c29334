import { translate } from '~/config/translate';
import type { WebRulesRecord } from '~/state/rules/web/webRulesRecord';
import { toWebsiteHost } from '~/state/rules/web/websiteHost';

/** Says why what a parent typed can't be added to the websites with rules of their own. */
export function checkWebsite(
  typed: string,
  domains: WebRulesRecord['domains'],
): string | undefined {
  if (!typed.trim()) return translate('Field required');
  const host = toWebsiteHost(typed);
  if (!host) return translate('You must add a valid website name');
  // One whose rule this app doesn't know is not shown, so it can be set anew.
  const isThere = Object.keys(domains).some(
    (known) => domains[known] !== undefined && (toWebsiteHost(known) ?? known) === host,
  );
  return isThere ? translate('Website is already in list') : undefined;
}
