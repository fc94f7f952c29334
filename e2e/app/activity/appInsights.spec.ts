import type { Page } from '@playwright/test';
import { expect, test } from '../../sandboxTest';

const INSIGHTS = '/v2/installed-apps/accounts/*/profiles/*/app-insights';
const drawerOf = (page: Page) => page.locator('.rck-drawer__container');

async function openInsights(page: Page, app: string): Promise<void> {
  await page.getByRole('tab', { name: 'App exceptions' }).click();
  await page.getByRole('button', { name: app }).first().click();
}

test('insights that fail can be tried again, and their tabs lead to what they name', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles/302/rules/appRules');
  await sandbox.fail({ path: INSIGHTS, status: 500 });
  await openInsights(page, 'Fortnite');
  const drawer = drawerOf(page);
  await expect(drawer.getByText('The insights of this app could not be loaded.')).toBeVisible();
  await sandbox.recover();
  await drawer.getByRole('button', { name: 'Try again' }).click();

  await expect(drawer.getByRole('heading', { name: 'Potential risks' })).toBeVisible();
  await drawer.getByRole('tab', { name: 'Talk together' }).click();
  await expect(drawer.getByRole('heading', { name: 'Talk together' })).toBeInViewport();
  await expect(drawer.getByRole('tab', { name: 'Talk together' })).toHaveAttribute(
    'aria-selected',
    'true',
  );

  const features = drawer.getByRole('tabpanel', { name: 'Features' }).getByRole('listitem');
  await expect(features).toHaveCount(6);
  await drawer.getByRole('button', { name: 'See all' }).click();
  await expect(features).toHaveCount(7);
});

test('an app that the service does not know has no insights, and nothing to try again', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles/302/rules/appRules');
  await sandbox.fail({ path: INSIGHTS, status: 404 });
  await openInsights(page, 'Fortnite');
  const drawer = drawerOf(page);
  await expect(drawer.getByText(/^It looks like we don't have a review/)).toBeVisible();
  await expect(drawer.getByRole('button', { name: 'Try again' })).toBeHidden();
});

test.describe('without the page’s policy, which would hide what gets through', () => {
  test.use({ bypassCSP: true });

  test('of the text that comes as HTML, only plain elements are drawn', async ({
    page,
    sandbox,
    signIn,
  }) => {
    await signIn('/profiles/302/rules/appRules');
    const description = `<p style="color:red" onclick="alert(1)">One <b>bold</b> word&lt;br /&gt;<script>window.ran = 1</script>
    <section><img src="x" onerror="window.ran = 1"><em>kept</em></section>
    <a href="https://help.example/">Help</a> <a href="javascript:alert(1)">Script</a> <a href="/x">Here</a></p>`;
    await sandbox.fail({
      path: INSIGHTS,
      body: { safety_tips: [{ safety_tip_id: 'tip', text: 'A risk', description }] },
    });
    await openInsights(page, 'Fortnite');
    const drawer = drawerOf(page);
    await drawer.getByRole('button', { name: 'Transcription A risk' }).click();
    const text = drawer.locator('.rck-audio-card__transcription');

    await expect(text.locator('b')).toHaveText('bold');
    await expect(text.locator('em')).toHaveText('kept');
    await expect(text.locator('script, img, section, [style], [onclick]')).toHaveCount(0);
    await expect(text.locator('a[href]')).toHaveText(['Help']);
    await expect(text).toContainText('Script');
    expect(await page.evaluate(() => 'ran' in window)).toBe(false);
  });
});
