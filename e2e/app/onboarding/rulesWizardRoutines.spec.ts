import type { Page } from '@playwright/test';
import { SCHOOL } from '../../../sandbox/service/family/households';
import { expect, openAddress, test } from '../../sandboxTest';

const cardOf = (page: Page, name: string) => page.getByRole('region', { name, exact: true });
const nextOf = (page: Page) => page.getByRole('button', { name: /^(Next|Save & continue)$/ });
const headingOf = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Without the features of all others, the wizard has only the steps of which this is about. */
test.beforeEach(async ({ page, sandbox, signIn }) => {
  await sandbox.reset('new');
  await sandbox.setFlags({ useSimplifiedWizard: 'treatment', useRulesWizardLocation: true });
  await sandbox.setFeatures({
    app_block: 'not_available',
    web_category_block: 'not_available',
    threat_alerts_chat: 'not_available',
    threat_alerts_search: 'not_available',
    social_monitoring: 'not_available',
    voice_monitoring_gaming: 'not_available',
    daily_limits: 'not_available',
  });
  await signIn('/profiles/301');
  await expect(page.getByRole('heading', { name: "What's happening now" })).toBeVisible();
  await openAddress(page, '/profiles/301?drawer=SimplifiedWizardEntryRulesWizard');
  await page.getByRole('button', { name: 'Customize set up' }).click();
  await expect(headingOf(page, 'Bedtime')).toBeVisible();
});

test('routines are made as the parent wants them, each of them once', async ({ page, sandbox }) => {
  const readRoutineCalls = async () =>
    (await sandbox.calls())
      .filter(({ method, path }) => method !== 'GET' && path.includes('/routines'))
      .map(({ method, status, body }) => [method, status, (body as { name?: string }).name]);
  const friday = cardOf(page, 'School nights').getByRole('button', { name: 'Fridays' });

  await friday.click();
  await expect(page.getByRole('alert')).toContainText(
    "School nights can't be scheduled because it overlaps with Weekends.",
  );
  await expect(nextOf(page)).toBeDisabled();
  await friday.click();
  await expect(page.getByRole('alert')).toHaveCount(0);

  await sandbox.fail({ method: 'POST', path: '*/routines', status: 500, times: 1 });
  await nextOf(page).click();
  await expect(page.getByText("We're having technical issues")).toBeVisible();
  await page
    .getByRole('dialog', { name: 'Not saved: Bedtime' })
    .getByRole('button', { name: 'Try again' })
    .click();
  await expect(headingOf(page, 'Study')).toBeVisible();

  // What was unwanted is off when the parent comes back, and nothing is deleted.
  await cardOf(page, 'Homework').getByRole('switch').click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(headingOf(page, 'Bedtime')).toBeVisible();
  const created = (await readRoutineCalls()).filter(([, status]) => status === 201);
  const names = created.map(([, , name]) => name);
  expect(names).toHaveLength(2);
  expect(names).toEqual(expect.arrayContaining(['School nights', 'Weekends']));
  await cardOf(page, 'Weekends').getByRole('switch').click();
  await sandbox.forgetCalls();
  await nextOf(page).click();
  await expect(headingOf(page, 'Study')).toBeVisible();
  await expect.poll(readRoutineCalls).toEqual([['PATCH', 200, 'Weekends']]);
});

test('places are found by their address, and what is not saved is said', async ({
  page,
  sandbox,
}) => {
  await nextOf(page).click();
  await expect(headingOf(page, 'Study')).toBeVisible();
  await nextOf(page).click();
  const chooseAddress = async (card: string, typed: string, suggestion: string) => {
    await cardOf(page, card).getByRole('combobox').fill(typed);
    await cardOf(page, card).getByRole('option', { name: suggestion }).click();
  };
  const school = cardOf(page, 'School');

  await chooseAddress('Home', 'Kollwitz', 'Kollwitzstraße 12');
  await chooseAddress('School', 'Kollwitz', 'Kollwitzstraße 12');
  await expect(page.getByText('Use a different address for each place.')).toHaveCount(2);
  await school.getByRole('combobox').fill('Nowhere');
  await expect(school).toContainText('No results found. Try a different address.');
  await school.getByRole('combobox').fill('Erich');
  await expect(school.getByRole('option', { name: 'Erich-Weinert-Straße' })).toBeVisible();
  await nextOf(page).click();
  await expect(school).toContainText('Please select an address from the suggestions.');
  await school.getByRole('combobox').press('Enter');
  await sandbox.fail({ method: 'POST', path: '*/places', status: 500, times: 1 });
  await nextOf(page).click();
  await expect(page.getByText('This place could not be saved.')).toBeVisible();
  await nextOf(page).click();
  await expect(headingOf(page, 'Mila is protected')).toBeVisible();
  const saved = (await sandbox.calls())
    .filter(
      ({ method, path, status }) => method === 'POST' && path.endsWith('/places') && status < 300,
    )
    .map(({ body }) => body as object);
  expect(saved).toHaveLength(2);
  expect(saved).toContainEqual(
    expect.objectContaining({
      name: 'School',
      radius: 100,
      address: 'Erich-Weinert-Straße 70, Berlin, Germany',
      latitude: SCHOOL.latitude,
      longitude: SCHOOL.longitude,
    }),
  );
});
