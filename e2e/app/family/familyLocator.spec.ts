/*
 * Follows the family locator in the phone's app frame: from the map to a child's history, from a
 * stop there to its full map, and on to saving that stop as a place. Failures and delays are set
 * in the sandbox for single paths, to see what the view says and whether it recovers. Presses on
 * the phone and direct routes stand for going back, restarting and coming in from elsewhere. The
 * last test runs in a plain browser and follows where each address is redirected.
 */
import type { FrameLocator } from '@playwright/test';
import { expect, test } from '../../phoneTest';

const PUSH = '/v1/accounts/*/devices/*/notifications';
const EVENTS = '*/profiles/*/events';

/**
 * A name matches as a part, so "Jonas" also finds the marker called "Jonas - 65 m accuracy".
 */
const marker = (app: FrameLocator, name: string) =>
  app.getByTestId('DynamicMap').getByRole('button', { name });

test('the map leads to a child, whose days go back to the first one', async ({
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone('#/familyLocator');
  await expect(marker(app, 'Mila')).toBeVisible();
  await app.getByRole('listitem').filter({ hasText: 'Jonas' }).click();
  await expect(app.getByRole('heading', { name: 'Jonas' })).toBeVisible();
  // The map of one child drops the markers of the others.
  await expect(marker(app, 'Mila')).toHaveCount(0);
  await expect(marker(app, 'Jonas')).toBeVisible();

  // The second such stop, not the first. The locator is used again after the way back, where the
  // same stop must be in view, so the list has to keep its position.
  const stop = app.getByRole('button', { name: 'Arrived to School' }).nth(1);
  await stop.click();
  await app.getByRole('link', { name: 'View on map' }).click();
  // The day may vary but the time may not: "Mon May 4 - 07:58" would match.
  await expect(app.getByRole('heading', { name: /^\w+ \w+ \d+ - 07:58$/ })).toBeVisible();
  await expect(app.getByRole('button', { name: 'Add to your places' })).toBeVisible();
  await phone.press('Back');

  await expect(stop).toBeInViewport();
  // More days appear as the list is scrolled. Each try goes to the last "Left Home" present by
  // then and looks for the start of the timeline; the short timeout ends a try quickly, so the
  // next one can scroll further.
  await expect(async () => {
    await app.getByRole('button', { name: 'Left Home' }).last().scrollIntoViewIfNeeded();
    await expect(app.getByText("This is the start of Jonas's timeline")).toBeInViewport({
      timeout: 500,
    });
  }).toPass();
  expect(await app.getByRole('heading', { level: 2 }).count()).toBeGreaterThan(12);
});

test('a refresh asks the phone of the child, and ends whether it answers or not', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone('#/familyLocator/302/locations');
  const refresh = app.getByTestId('Request_location');
  // Only the first request to the phone fails, so the same button can be tried again without a
  // recover.
  await sandbox.fail({ path: PUSH, status: 500, times: 1 });
  await refresh.click();
  await expect(app.getByText('Location update failed')).toBeVisible();

  // Pressed by key, since the focus has to remain on the button through the refresh, even when it
  // ends up disabled.
  await refresh.press('Enter');
  await expect(app.getByText('Locations updated')).toBeVisible();
  await expect(refresh).toBeFocused();
  // The refused request is recorded like the other one, which makes two. A call without a body
  // turns into undefined in JSON.stringify, hence the optional chaining.
  const calls = await sandbox.calls();
  expect(
    calls.filter(({ body }) => JSON.stringify(body)?.includes('update_location')),
  ).toHaveLength(2);
  // Marked by the aria attribute, with which a button can keep the focus checked above.
  await expect(refresh).toHaveAttribute('aria-disabled', 'true');
});

test('a parent who comes back after a day sees the new day', async ({ phone, signInOnPhone }) => {
  await signInOnPhone('#/familyLocator/302/locations');
  const days = phone.app.getByRole('heading', { level: 2 });
  // The second heading of the list. After a day a new one stands on top, so the same text must
  // move from index 1 to index 2.
  const yesterday = (await days.nth(1).textContent()) ?? '';
  await phone.press('A day');
  await expect(days.nth(2)).toHaveText(yesterday);
});

test('a marker says how exact it is and leads to the child', async ({
  page,
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone('#/familyLocator');
  const directions = app.getByRole('button', { name: 'Directions' });
  await marker(app, 'Jonas - 65 m accuracy').click();
  await directions.click();
  // Looked for in the outer page and not in the app frame, as the directions lead out of the app.
  await expect(page.getByText(/destination=52\.5441,13\.4049/)).toBeVisible();
  await phone.openRoute('#/familyLocator/301/locations');
  await expect(directions).toBeVisible();
});

test('where a child was can become a place, whose reach the map draws', async ({
  phone,
  signInOnPhone,
}) => {
  const { app } = phone;
  await signInOnPhone('#/familyLocator/302/locations');
  await app.getByRole('button', { name: 'Arrived to School' }).first().click();
  await app.getByRole('link', { name: 'View on map' }).click();
  await app.getByRole('button', { name: 'Add to your places' }).click();
  const circle = app.getByTestId('map-circle');
  // A circle that is not drawn has no box and counts as 0, so the poll can go on until there is a
  // real width to compare with.
  const readWidth = async () => (await circle.boundingBox())?.width ?? 0;
  await expect.poll(readWidth).toBeGreaterThan(0);
  const width = await readWidth();
  await app.getByRole('slider', { name: 'Distance' }).fill('200');
  // The circle has to grow with the distance: one that was 50 px wide must become wider than 95
  // px.
  await expect.poll(readWidth).toBeGreaterThan(width * 1.9);

  // The school is a place already: the advice to use another address can be followed.
  await app.getByLabel('Place name').fill('Bus stop');
  await app.getByRole('button', { name: 'Save' }).click();
  const address = app.getByLabel('Address', { exact: true });
  // The refusal belongs to the address field itself, as its description, so it is also read out
  // with the field.
  await expect(address).toHaveAccessibleDescription(/Use a different address/);
  await address.click();
  await app.getByPlaceholder('Enter address').fill('Schönhauser Allee 10');
  await app.getByRole('button', { name: 'Schönhauser Allee 10' }).click();
  await app.getByRole('button', { name: 'Save' }).click();
  await expect(app.getByText('Place added')).toBeVisible();
});

test('an app that starts again while such a place is added has its address, or lets one be chosen', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  const { app } = phone;
  const address = app.getByLabel('Address', { exact: true });
  const name = app.getByLabel('Place name');
  // The name typed here is a marker: once the field is empty again, the form is known to be a new
  // one and not the one from before the reload.
  const startAgain = async () => {
    await name.fill('Lost');
    // Run inside the frame, so only the app starts again and the phone around it stays.
    await app.locator('body').evaluate(() => window.location.reload());
    await expect(name).toHaveValue('');
  };
  await signInOnPhone('#/familyLocator/302/locations');
  await app.getByRole('button', { name: 'Arrived to School' }).first().click();
  await app.getByRole('link', { name: 'View on map' }).click();
  await app.getByRole('button', { name: 'Add to your places' }).click();
  await expect(address).toHaveValue(/Erich-Weinert/);

  // The events now come two seconds late. The address must still fill itself in once they are
  // there.
  await sandbox.fail({ path: EVENTS, delayMs: 2_000 });
  await startAgain();
  await expect(address).toHaveValue(/Erich-Weinert/);

  // Takes back the delay before the same path is made to fail outright.
  await sandbox.recover();
  await sandbox.fail({ path: EVENTS, status: 500 });
  await startAgain();
  await name.fill('Bus stop');
  // The service works again, but the form has already started without the events, so the address
  // is chosen by hand.
  await sandbox.recover();
  await address.click();
  await app.getByPlaceholder('Enter address').fill('Schönhauser Allee 10');
  await app.getByRole('button', { name: 'Schönhauser Allee 10' }).click();
  await expect(address).toHaveValue(/Schönhauser/);
  await app.getByRole('button', { name: 'Save' }).click();
  await expect(app.getByText('Place added')).toBeVisible();
});

test('a child whose phone may not tell where it is says so, with what helps', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  const { app } = phone;
  // Oskar belongs to the large family, so it has to be in place before the sign-in loads it.
  await sandbox.reset('large');
  await signInOnPhone('#/familyLocator');
  const oskar = app.getByRole('listitem').filter({ hasText: 'Oskar' });
  await expect(oskar).toContainText('Location permissions needed');
  // An old position must not look like a child's whereabouts.
  await expect(marker(app, 'Oskar').getByRole('presentation')).toHaveAttribute('src', /disabled/);
  await oskar.click();
  await app.getByRole('link', { name: 'See how to allow permissions' }).click();
  await expect(app.getByRole('dialog', { name: 'Allow permissions' })).toBeVisible();
});

test('a moment that is no longer known says so', async ({ phone, signInOnPhone }) => {
  await signInOnPhone('#/familyLocator/302/location/nope/action/fullMap');
  await expect(phone.app.getByText('Information not available')).toBeVisible();
});

test('with one child to be found, the locator is its history', async ({
  phone,
  sandbox,
  signInOnPhone,
}) => {
  await signInOnPhone();
  // The family changes behind a running app that is already signed in; the restart makes it load
  // the new one.
  await sandbox.reset('one-child');
  await phone.press('Start again');
  await expect(phone.app.getByText('Mila')).toHaveCount(0);
  await expect(phone.app.getByText('Jonas').first()).toBeVisible();
  await phone.openRoute('#/familyLocator');
  // The route of the map is left at once for the history of the one child, whatever its number is.
  await expect.poll(phone.readRoute).toMatch(/^#\/familyLocator\/\d+\/locations$/);
});

test('a browser has no map: each address of the locator leads on', async ({ page, signIn }) => {
  await signIn();
  // Pairs of an address and where it must end. The first two lead to the advice to install the
  // app, the history of a child to the home.
  for (const [route, end] of [
    ['/familyLocator', '/familyLocator/install-app'],
    ['/familyLocator/302/location/e1/action/fullMap', '/familyLocator/install-app'],
    ['/familyLocator/302/locations', '/'],
  ]) {
    await page.goto(`/#${route}`);
    // The app redirects after the address has been opened, so the hash is polled until it is
    // exactly the expected one.
    await expect.poll(() => new URL(page.url()).hash).toBe(`#${end}`);
  }
});
