/**
 * Gives the child this many apps in place of the few that the service knows.
 *
 * @param {import('@playwright/test').Page} page
 * @param {number} count
 */
export async function installManyApps(page, count = 600) {
  await page.route(/\/rules\?app_rules=1/, async (route) => {
    const response = await route.fetch();
    const rules = await response.json();
    const [first] = rules.app_rules?.application_list ?? [];
    const application_list = Array.from({ length: count }, (_, index) => ({
      ...first,
      id: index + 1,
      exe: `app${index}`,
      name: `App ${index}`,
    }));
    await route.fulfill({
      response,
      json: { ...rules, app_rules: { ...rules.app_rules, application_list } },
    });
  });
}
