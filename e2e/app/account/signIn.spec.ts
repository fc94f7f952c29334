import { confirmOwnPhone, expect, test } from '../../phoneTest';
import { START, openAddress } from '../../sandboxTest';

const PASSWORD = 'family-demo';

test('a parent signs in on the hosted page and sees the children in order', async ({
  page,
  signIn,
}) => {
  await signIn();
  const kids = page.getByRole('menubar', { name: 'Kids profiles' });
  const names = kids.getByText(/^(Charlotte-Sophie|Élise|Jonas|Mila)$/);
  await expect(names.first()).toBeVisible();
  expect(await names.allTextContents()).toEqual(['Charlotte-Sophie', 'Élise', 'Jonas', 'Mila']);
});

test('nothing that signs a parent in stays in the address, the history or the storage', async ({
  page,
  signIn,
}) => {
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  const kept = await page.evaluate(() => JSON.stringify([location.href, localStorage]));
  expect(kept).not.toMatch(/code=|access-|refresh-|state=(?!\[redacted)/);
  expect(kept).not.toContain(PASSWORD);

  await page.reload();
  await expect(page.getByText('Mila').first()).toBeVisible();
});

test('a start speaks the parent’s language before it has heard who is there', async ({
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.setAccount({ locale: 'de' });
  await signIn();
  const greeting = page.getByRole('heading', { name: /^Gute/ });
  await expect(greeting).toBeVisible();
  await sandbox.fail({ path: '/v1/accounts/me', delayMs: 5_000 });
  await page.reload();
  await expect(greeting).toBeVisible();
  await expect(page.getByText('Mila')).toHaveCount(0);
});

test('an expired access token is renewed once for all requests that wait', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await sandbox.forgetCalls();
  // Also the first call of a start, which nobody waits for yet.
  await sandbox.fail({ path: '/v1/accounts/me', status: 401, body: {}, times: 2 });
  await page.reload();
  await expect(page.getByText('Mila').first()).toBeVisible();
  const renewals = (await sandbox.calls()).filter(({ path }) =>
    path.includes('access-cookie-token'),
  );
  expect(renewals.map(({ status }) => status)).toEqual([200, 200]);
});

test('who reloads a slow start stays signed in, and gets to a link followed meanwhile', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/profiles/301');
  const jonas = page.getByRole('menuitem', { name: 'Jonas', exact: true });
  await expect(jonas).toBeVisible();
  await sandbox.fail({ path: '/v1/*', delayMs: 1200 });
  for (let reloads = 0; reloads < 2; reloads += 1) {
    await Promise.all([page.waitForRequest(/\/v1\/accounts\/me/), page.reload()]);
  }
  await openAddress(page, '/profiles/302');
  await sandbox.recover();
  await expect(jonas).toHaveAttribute('aria-current', 'page');
  await expect(page.getByRole('main', { name: 'Jonas, Dashboard' })).toBeVisible();
  await expect(page).toHaveURL(/#\/profiles\/302$/);

  // Neither the reloads nor the start have put anything in the way back.
  for (const route of ['/profiles/301', '/']) {
    await page.goBack();
    await expect(page).toHaveURL(new RegExp(`#${route}$`));
  }
});

test('a start that loses the connection keeps the session', async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await page.route('**/v1/accounts/*/profiles/', (route) => route.abort());
  await page.reload();
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  await page.unrouteAll();
  await retry.click();
  await expect(page.getByText('Mila').first()).toBeVisible();
});

test('an answer that this app did not ask for signs nobody in', async ({ page, sandbox }) => {
  await page.goto('/?code=stolen&state=eyJhIjoxfQ');
  await expect(page.getByRole('heading', { name: 'Log in' })).toBeVisible();
  const grants = (await sandbox.calls()).filter(({ body }) => String(body).includes('stolen'));
  expect(grants).toEqual([]);
});

test('no link takes the place of a parent who is signed in', async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByText('Shortcuts')).toBeVisible();
  const used: string[] = [];
  page.on('request', (request) => {
    const sent = `${request.headers()['authorization']} ${request.postData()}`;
    if (/Bearer stranger|[ &]code=stranger/.test(sent)) used.push(request.url());
  });
  for (const query of ['access_token=stranger', 'code=stranger', 'kind=other']) {
    await page.goto(`/?${query}#/devices`);
    await expect(page.getByRole('heading', { name: 'Your devices' })).toBeVisible();
    expect(used).toEqual([]);
  }
});

test('a code that leads nowhere doesn’t wake a session that has rested for too long', async ({
  page,
  signIn,
}) => {
  await signIn();
  await expect(page.getByText('Shortcuts')).toBeVisible();
  await page.goto('/inbox.html');
  await page.evaluate(() => {
    const longAgo = new Date(Date.now() - 3_600_000).toISOString();
    localStorage.setItem('lastInteractionTs', longAgo);
  });
  await page.route('**/oauth2/**', (route) =>
    route.request().postData()?.includes('code=guess') ? route.abort() : route.continue(),
  );
  await page.goto('/?code=guess');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('heading', { name: 'Log in' })).toBeVisible();
});

test('a browser that forgets its storage and keeps the cookie lets nobody in', async ({
  page,
  signIn,
}) => {
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await page.goto('/inbox.html');
  await page.evaluate(() => localStorage.clear());
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Log in' })).toBeVisible();
});

test('who loads the page anew on the way back from the sign-in is signed in', async ({ page }) => {
  await page.goto('/');
  let hear = () => {};
  const isExchanged = new Promise<void>((resolve) => (hear = resolve));
  await page.route('**/access-cookie-token/', async (route) => {
    if (!route.request().postData()?.includes('code=')) return route.continue();
    // The browser keeps the cookie, but the page is gone before it hears of it.
    await route.fetch();
    hear();
  });
  await page.getByRole('button', { name: 'Log in' }).click();
  await isExchanged;
  await page.reload();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await page.reload();
  await expect(page.getByText('Mila').first()).toBeVisible();
});

test('a token that is handed over signs in where nobody is', async ({ context, page }) => {
  const form = {
    grant_type: 'password',
    username: 'katharina@brevanta.example',
    password: PASSWORD,
    client_id: 'sandbox-mobile',
    client_secret: 'sandbox-secret',
  };
  const answer = await context.request.post('/v1/oauth2/access_token', { form });
  const { access_token } = (await answer.json()) as { access_token: string };
  await page.goto(`/?${new URLSearchParams({ access_token })}`);
  await expect(page.getByText('Mila').first()).toBeVisible();
});

test('a parent whose session has run out signs in again and is back on the same page', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('/account-more');
  await expect(page.getByText('Logout')).toBeVisible();
  await sandbox.setClock(Date.parse(START) + 40 * 24 * 60 * 60 * 1000);
  await page.reload();
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByText('Logout')).toBeVisible();
  expect(new URL(page.url()).hash).toBe('#/account-more');
});

test('nothing is told of a visit by staff, also after they have signed in', async ({
  page,
  sandbox,
}) => {
  await page.goto('/?faradayCage=activated');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await page.waitForLoadState('networkidle');
  const told = (await sandbox.calls()).filter(({ path }) => path.startsWith('/sandbox-receivers/'));
  expect(told).toEqual([]);
});

test('a parent signs up, is new only once, and signs in again later', async ({ page, context }) => {
  await page.goto('/');
  await page.getByRole('link', { name: 'Create an account' }).click();
  await page.getByRole('button', { name: 'Sign up' }).click();
  await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible();
  expect(new URL(page.url()).search).toBe('');

  await context.clearCookies({ name: /^(?!sandbox-world$)/ });
  await page.evaluate(() => localStorage.clear());
  await page.reload();
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible();
});

test("a school's invitation outlives the sign-in", async ({ page }) => {
  await page.goto('/?flow=school-onboarding');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page).toHaveURL(/#\/onboarding-schools\/link-students$/);
});

test('a link opens its drawer also after the sign-in, and only once', async ({ page }) => {
  await page.goto('/?drawer=AddProfile');
  await page.getByRole('button', { name: 'Log in' }).click();
  const drawer = page.getByRole('dialog');
  await expect(drawer).toBeVisible();

  await page.goto('about:blank');
  await page.goto('/?drawer=AddProfile&utm_source=mail');
  await expect(drawer).toBeVisible();
  await page.reload();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await expect(drawer).toHaveCount(0);
});

test('the service learns which campaign’s link brought the parent', async ({ page, sandbox }) => {
  const findCall = async (ending: string) =>
    (await sandbox.calls()).findLast(({ path }) => path.endsWith(ending));
  await page.goto('/?utm_source=mail&utm_campaign=summer');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByText('Mila').first()).toBeVisible();
  expect((await findCall('/visit'))?.query['url']).toContain('utm_campaign=summer&utm_source=mail');

  await page.goto('/?utm_source=poster#/devices?utm_medium=print');
  await expect
    .poll(async () => (await findCall('/attribution'))?.body)
    .toEqual({ type: 'visit', utm_source: 'poster', utm_medium: 'print' });
});

test('a token behind the "#" goes no further than the app', async ({ page }) => {
  await page.goto('/#/devices?accessToken=secret&tab=all');
  await expect(page.getByRole('heading', { name: 'Log in' })).toBeVisible();
  const state = new URL(page.url()).searchParams.get('state') ?? '';
  const kept = Buffer.from(state, 'base64url').toString();
  expect(kept).toContain('"tab":"all"');
  expect(kept).not.toContain('secret');
});

test('a link that opens the phone before the sign-in is followed after it', async ({ phone }) => {
  const { app } = phone;
  await expect(app.getByRole('button', { name: 'Log in' })).toBeVisible();
  await phone.openLink('family://devices');
  await phone.logIn();
  await confirmOwnPhone(app);
  await expect.poll(phone.readRoute).toBe('#/devices');
});

test('going back from an unlocked app never meets the lock screen', async ({
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone();
  await phone.startLocked();
  await expect(app.getByText(/^Welcome back/)).toBeVisible();
  await phone.openRoute('#/devices');
  await phone.unlock();
  await expect.poll(phone.readRoute).toBe('#/devices');
  await expect(app.getByRole('heading', { name: 'Your devices' })).toBeVisible();
  await app.locator('body').evaluate(() => history.back());
  await expect.poll(phone.readRoute).toBe('#/');
  await expect(app.getByText('Mila').first()).toBeVisible();
});

test('the service hears once a day that the parent is there', async ({ page, sandbox, signIn }) => {
  await signIn();
  await expect(page.getByText('Mila').first()).toBeVisible();
  await page.reload();
  await expect(page.getByText('Mila').first()).toBeVisible();
  const told = (await sandbox.calls()).filter(
    ({ headers }) => headers['parent-device-action'] === 'update-last-seen',
  );
  expect(told).toHaveLength(1);
});
