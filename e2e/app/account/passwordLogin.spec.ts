import { expect, test } from '../../sandboxTest';

test('the form signs a parent in, and says what is wrong before and after', async ({
  page,
  sandbox,
}) => {
  await page.goto('/');
  const logIn = page.getByRole('button', { name: 'Log in' });
  const password = page.getByLabel('Password', { exact: true });
  await logIn.click();
  await expect(page.getByText('Please enter a valid email address')).toBeVisible();
  await expect(page.getByText('Please enter a valid password')).toBeVisible();
  const grants = (await sandbox.calls()).filter(({ body }) => String(body).includes('password'));
  expect(grants).toEqual([]);

  await page.getByLabel('Email address').fill('katharina@brevanta.example');
  await password.fill('a guess');
  await logIn.click();
  const refusal = page.getByRole('dialog', { name: 'Whoops!' });
  await expect(refusal).toContainText('Invalid email or password.');
  await refusal.getByRole('button', { name: 'OK' }).click();

  await password.fill('family-demo');
  await password.press('Enter');
  await expect(page.getByText('Mila').first()).toBeVisible();
});

test.describe('on a German phone with a slow connection', () => {
  test.use({ locale: 'de-DE' });

  test('the first page speaks German', async ({ page }) => {
    const texts = /\/de[-.][^/]*$/;
    await page.route(texts, async (route) => {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      await route.continue();
    });
    // From the sources, hundreds of scripts come first.
    await Promise.all([page.waitForRequest(texts), page.goto('/')]);
    await expect(page.getByRole('button', { name: 'Anmelden', exact: true })).toBeVisible();
  });
});
