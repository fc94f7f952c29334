/*
 * Covers the wizard's steps for alerts, daily limits and school hours, above all what happens when
 * saving is slow, fails or meets another parent's changes. Next shows the following step while the
 * save still runs, so the tests hold back, refuse or alter the requests for the rules and then see
 * what the wizard does. The tests for Mila share a setup that opens the alerts step on a fixed
 * Wednesday, while the school's test prepares its own data. Saves are recognised in the calls that
 * the sandbox recorded.
 */
import type { Page, Route } from '@playwright/test';
import type { RecordedCall } from '../../../sandbox/service/steering';
import type { ProfileRulesPayload } from '../../../src/api/payloads/rules';
import { expect, test } from '../../sandboxTest';

/**
 * Used both to catch requests and to search recorded paths. It has no end mark, so a query after
 * "rules" still matches.
 */
const RULES = /\/profiles\/301\/rules/;
const wizardOf = (page: Page) => {
  const drawer = page.locator('.rck-drawer__container');
  // The locators are looked up at each use, so one call at the start of a test serves for all its
  // steps.
  return {
    drawer,
    button: (name: string) => drawer.getByRole('button', { name, exact: true }),
    heading: (name: string) => drawer.getByRole('heading', { name, exact: true }),
    toggle: (name: string) => drawer.getByRole('switch', { name, exact: true }),
    dial: drawer.getByRole('slider'),
  };
};

/** A step is remembered as done once it is saved. */
const waitUntilSaved = (readCalls: () => Promise<RecordedCall[]>, step: string) =>
  expect.poll(async () => JSON.stringify(await readCalls())).toContain(step);

test.describe('for Mila', () => {
  test.beforeEach(async ({ page, sandbox, signIn, clocks }) => {
    await sandbox.reset('new');
    await sandbox.setFlags({ useSimplifiedWizard: 'treatment' });
    // Without blocking of apps and web categories, "Customize set up" leads straight to the
    // alerts, which the tests count on.
    await sandbox.setFeatures({ app_block: 'not_available', web_category_block: 'not_available' });
    // A Wednesday
    await clocks.start('2026-05-06T14:00:00Z');
    await signIn('/profiles/301?drawer=ContentAlertsRulesWizard');
    await page.getByRole('button', { name: 'Customize set up' }).click();
  });

  test('alerts and limits are set by keyboard, and found again on the way back', async ({
    page,
    sandbox,
  }) => {
    const { button, heading, toggle, dial } = wizardOf(page);
    const getSaved = async () => {
      const saves = (await sandbox.calls()).filter(({ method }) => method === 'PUT');
      // The latest save wins. Until there is one, this is undefined in spite of the cast.
      return saves.findLast(({ path }) => RULES.test(path))?.body as ProfileRulesPayload;
    };
    await toggle('Message alerts').press('Space');
    await button('Next').press('Enter');

    await expect(heading('Free screen time')).toBeVisible();
    // Just the chat alerts were switched off. The other alerts must be sent as still on, not left
    // out.
    await expect.poll(getSaved).toMatchObject({
      call_sms_monitoring: { enabled: true, is_chat_alerts_notifications_enabled: false },
      web: { is_search_alerts_notifications_enabled: true },
      social_monitoring: { is_notify_alerts: true },
    });
    await expect(dial).toHaveAccessibleName('Daily limit Every day');
    await expect(dial).toHaveAttribute('aria-valuetext', '1 hour');
    // One press adds a quarter of an hour: 60 minutes become 75, for every day as yet.
    await dial.press('ArrowRight');
    await toggle('Apply every day').press('Space');
    // Once the days are told apart, the dial turns to today, which the clock has made a Wednesday.
    await expect(dial).toHaveAccessibleName('Daily limit Wednesdays');
    await button('Sa, Saturdays').press('Enter');
    await dial.press('ArrowRight');
    await expect(dial).toHaveAttribute('aria-valuetext', '1 hour 30 minutes');
    await button('Next').press('Enter');

    await expect(heading('Bedtime')).toBeVisible();
    // Saturday went from 75 to 90 by its own press, and the other days keep the 75 set for all of
    // them. Polled, because the save runs behind the next step.
    await expect
      .poll(async () => (await getSaved()).time_restrictions.quotas)
      .toMatchObject({ mon: 75, wed: 75, sat: 90, sun: 75 });
    await button('Back').click();
    await expect(toggle('Apply every day')).not.toBeChecked();
    // The dial is back at Wednesday with its 75 minutes, not at Saturday, which was the last day
    // changed.
    await expect(dial).toHaveAttribute('aria-valuetext', '1 hour 15 minutes');
    await button('Back').click();
    await expect(toggle('Message alerts')).not.toBeChecked();
    await expect(toggle('Search alerts')).toBeChecked();
  });

  test('a limit is saved behind the next step, and when that fails it can be tried again', async ({
    page,
    sandbox,
  }) => {
    const { button, heading, dial } = wizardOf(page);
    await button('Next').click();
    // The save of the alerts has to be over first. Otherwise it would be the one that is caught
    // below.
    await waitUntilSaved(sandbox.calls, 'ContentAlerts');
    await dial.press('ArrowLeft');
    const held: Route[] = [];
    // Holds the first PUT and lets everything else pass. When "Try again" sends a second one, the
    // list is no longer empty and the request goes through.
    await page.route(RULES, (route) =>
      route.request().method() === 'PUT' && held.length === 0 ? held.push(route) : route.continue(),
    );
    await button('Next').click();
    // The next step shows although the save hasn't been answered yet.
    await expect(heading('Bedtime')).toBeVisible();

    await expect.poll(() => held.length).toBe(1);
    await held[0]?.fulfill({ status: 500 });
    const question = page.getByRole('dialog', { name: 'Not saved: Free screen time' });
    await question.getByRole('button', { name: 'Try again' }).click();
    await button('Back').click();
    // One press to the left made 45 minutes of 60. The failed save must not have brought the old
    // value back.
    await expect(dial).toHaveAttribute('aria-valuetext', '45 minutes');
  });

  test('while a step is being saved, a reload asks and "Save and exit" waits', async ({
    page,
    sandbox,
  }) => {
    const { drawer, button, heading } = wizardOf(page);
    await expect(heading('Activity alerts')).toBeVisible();
    let release = () => {};
    const held = new Promise<void>((resolve) => (release = resolve));
    // Holds every request for the rules, reading ones too, until release is called. Those that
    // come afterwards pass at once.
    await page.route(RULES, (route) => held.then(() => route.continue()));
    await button('Next').click();
    await expect(heading('Free screen time')).toBeVisible();
    // dispatchEvent returns false when a listener has called preventDefault, which is how a page
    // asks before it is left. The event is made by hand, so no real question opens and the page
    // stays.
    const isReloadAskedAbout = () =>
      page.evaluate(() => !window.dispatchEvent(new Event('beforeunload', { cancelable: true })));
    await expect.poll(isReloadAskedAbout).toBe(true);

    await button('Continue later').click();
    const question = page.getByRole('dialog', { name: 'Exit setup?' });
    await question.getByRole('button', { name: 'Save and exit' }).click();
    // The save is still held, so the question has to stay open and show that it is busy. It may
    // close only after release.
    await expect(question.locator('[aria-busy="true"]')).toBeVisible();
    release();
    await expect(question).toBeHidden();
    await expect(drawer).toBeHidden();
    await waitUntilSaved(sandbox.calls, 'ContentAlerts');
    await expect(page).toHaveURL(/#\/profiles\/301$/);
  });

  for (const answer of ['Try again', 'Continue later']) {
    test(`a question about a failed save stays in sight when "Exit setup?" comes later: ${answer}`, async ({
      page,
      sandbox,
    }) => {
      const { drawer, button, heading, toggle } = wizardOf(page);
      await toggle('Message alerts').press('Space');
      const saves: Route[] = [];
      await page.route(RULES, (route) =>
        route.request().method() === 'PUT' && saves.length === 0
          ? saves.push(route)
          : route.continue(),
      );
      // Holds the script of the "Exit setup?" dialog, so that the test decides when that dialog
      // can appear.
      const files: Route[] = [];
      await page.route(/RulesWizardContinueLater/, (route) => files.push(route));
      await button('Next').click();
      await expect(heading('Free screen time')).toBeVisible();
      await button('Continue later').click();
      // Both the save and the script are on their way now. The save is refused first and the
      // dialog comes second, which is the order that could cover the question.
      await expect.poll(() => [files.length, saves.length]).toEqual([1, 1]);
      await saves[0]?.fulfill({ status: 500 });
      const question = page.getByRole('dialog', { name: 'Not saved: Activity alerts' });
      await expect(question).toBeVisible();
      await files[0]?.continue();
      // By then, the dialog has had its chance to cover the question.
      await page.evaluate(async (url) => {
        // Importing the same address waits until the module has loaded. The half second after it
        // leaves time for the dialog to be drawn.
        await import(url);
        await new Promise((resolve) => setTimeout(resolve, 500));
      }, files[0]?.request().url() ?? '');
      // Playwright clicks only what can really be hit, so this fails if another dialog covers the
      // question.
      await question.getByRole('button', { name: answer }).click();

      // After "Try again", the question about leaving is still to be answered. "Continue later"
      // settles both, and as nothing is saved then, the check for the finished step is left out
      // below.
      if (answer === 'Try again') await page.getByRole('button', { name: 'Save and exit' }).click();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(drawer).toBeHidden();
      if (answer === 'Try again') await waitUntilSaved(sandbox.calls, 'ContentAlerts');
      await expect(page).toHaveURL(/#\/profiles\/301$/);
    });
  }

  /** Another parent changes the limits; nobody may change them back. */
  const changeLimits = async (page: Page, limits: object) =>
    page.route(RULES, async (route) => {
      // The request does reach the sandbox and is recorded there. Just the answer is altered on
      // its way back, so the sandbox's own rules stay as they were.
      const response = await route.fetch();
      const rules = (await response.json()) as ProfileRulesPayload;
      // The later spread wins, so a given quotas object replaces the old one as a whole.
      const time_restrictions = { ...rules.time_restrictions, ...limits };
      await route.fulfill({ response, json: { ...rules, time_restrictions } });
    });
  const expectNothingSaved = async (readCalls: () => Promise<RecordedCall[]>) => {
    // Waits for the step to be marked as done. Looking for a PUT before that would find none
    // simply because it was too early.
    await waitUntilSaved(readCalls, 'DailyTimeLimit');
    expect(
      (await readCalls()).filter(({ method, path }) => method === 'PUT' && RULES.test(path)),
    ).toEqual([]);
  };

  test('limits that another parent has set for each device stay', async ({ page, sandbox }) => {
    const { drawer, button, heading, dial } = wizardOf(page);
    // In place before Next, so that rules read from here on already say that the devices have
    // limits of their own.
    await changeLimits(page, { is_multi_devices: true });
    await button('Next').click();
    await expect(drawer.getByText(/Each device already has its own limit/)).toBeVisible();
    await expect(dial).toBeHidden();
    await waitUntilSaved(sandbox.calls, 'ContentAlerts');
    // The save of the alerts is a PUT to the same path and would count against the check below.
    await sandbox.forgetCalls();
    await button('Next').click();
    await expect(heading('Bedtime')).toBeVisible();
    await expectNothingSaved(sandbox.calls);
  });

  test('limits that another parent sets while these are on screen stay', async ({
    page,
    sandbox,
  }) => {
    const { button, heading, dial } = wizardOf(page);
    await button('Next').click();
    // The wizard has read and shown one hour before the other parent's 15 minutes come into play,
    // so it must notice the change when it saves.
    await expect(dial).toHaveAttribute('aria-valuetext', '1 hour');
    await waitUntilSaved(sandbox.calls, 'ContentAlerts');
    const quotas = { mon: 15, tue: 15, wed: 15, thr: 15, fri: 15, sat: 15, sun: 15 };
    await changeLimits(page, { quotas });
    await sandbox.forgetCalls();
    await button('Next').click();
    await expect(heading('Bedtime')).toBeVisible();
    await expectNothingSaved(sandbox.calls);
  });
});

test('the school’s hours are told where parents set the rules of its device', async ({
  page,
  sandbox,
  signIn,
  clocks,
}) => {
  await sandbox.reset('school');
  await sandbox.setFlags({ useSimplifiedWizard: 'treatment' });
  await sandbox.setFeatures({ routines_block: 'not_available' });
  // This is a Monday, the day that the shown hours end with.
  await clocks.start('2026-05-04T08:00:00Z');
  await sandbox.setNow('Charlotte-Sophie', 'SCHOOL_ACTIVE_INSIDE_DELEGATED');
  await signIn('/profiles/301?drawer=SchoolHoursRulesWizard');
  const { drawer, button, heading } = wizardOf(page);
  await button('Next').click();
  await expect(heading('School hours')).toBeVisible();
  await expect(drawer.getByText(/Gymnasium am Wasserturm manages/)).toBeVisible();
  // The day stands in an element of its own right after the hours, so the text has no space before
  // "Monday".
  await expect(page.getByTestId('school-hours')).toHaveText(/^\d\d:\d\d - \d\d:\d\dMonday$/);
  await button('Save & continue').click();
  await expect(page.getByText('Protection active')).toBeVisible();
});
