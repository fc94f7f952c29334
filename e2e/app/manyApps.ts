import type { Page } from '@playwright/test';
import type { AppRulePayload, ProfileRulesPayload } from '../../src/api/payloads/rules';

/** Gives the child 600 apps in place of the few that the service knows. */
export async function installManyApps(page: Page): Promise<void> {
  await page.route(/\/rules\?app_rules=1/, async (route) => {
    const response = await route.fetch();
    const rules: ProfileRulesPayload = await response.json();
    const [first] = rules.app_rules?.application_list ?? [];
    const makeApp = (_: unknown, index: number) =>
      ({ ...first, id: index + 1, exe: `app${index}`, name: `App ${index}` }) as AppRulePayload;
    const application_list = Array.from({ length: 600 }, makeApp);
    await route.fulfill({
      response,
      json: { ...rules, app_rules: { ...rules.app_rules, application_list } },
    });
  });
}
