/*
 * Covers the places of a family in the phone's app: adding, changing and removing them, the
 * refusals, and what a form keeps or forgets. The app is signed in at the list before each test,
 * so a sandbox failure meant for loading that list only shows after a restart. Results are checked
 * in three ways: by messages, by the route, and by the bodies that reached the service. Several
 * presses are doubled on purpose, to see that they have the effect of one.
 */
import type { PlacePayload } from '../../../src/api/payloads/places';
import { expect, test } from '../../phoneTest';

const PLACES = '/v2/accounts/*/places';
/**
 * Serves both as the route to open and as the value that a finished or failed action must return
 * to.
 */
const LIST = '#/familyLocator/places';
const ADD = `${LIST}/action/addPlace`;

test.beforeEach(({ signInOnPhone }) => signInOnPhone(LIST));

test('a place is added, moved and removed', async ({ phone: { app, readRoute }, sandbox }) => {
  // Gives the bodies of the recorded calls with this method. The word boundary admits /places as
  // well as /places/ with an id after it, so it serves both adding and updating.
  const readSaved = async (method: string) =>
    (await sandbox.calls())
      .filter((call) => call.method === method && /\/places\b/.test(call.path))
      .map(({ body }) => body);
  const chooseAddress = async (street: string) => {
    await app.getByLabel('Address', { exact: true }).click();
    await app.getByPlaceholder('Enter address').fill(street);
    await app.getByRole('button', { name: street }).dblclick();
  };

  await app.getByRole('button', { name: 'Add a new place' }).dblclick();
  await app.getByLabel('Place name').fill('Grandma');
  await app.getByRole('slider', { name: 'Distance' }).fill('120');
  // Saved without an address on purpose: the form must name what is missing and put the focus
  // there.
  await app.getByRole('button', { name: 'Save' }).click();
  await expect(app.getByText('Please enter an address')).toBeVisible();
  await expect(app.getByLabel('Address', { exact: true })).toBeFocused();
  await chooseAddress('Schönhauser Allee 10');
  // Choosing an address must not lose the name that was typed before.
  await expect(app.getByLabel('Place name')).toHaveValue('Grandma');
  // Filled fields still show what they are.
  for (const label of ['Address', 'Place name']) {
    await expect(app.getByText(label, { exact: true })).toBeVisible();
  }
  // Just one attempt fails, so the next press on Save goes through with the form as it stands.
  await sandbox.fail({ method: 'POST', path: PLACES, status: 500, times: 1 });
  await app.getByRole('button', { name: 'Save' }).click();
  await expect(app.getByText('Something went wrong.')).toBeVisible();
  await app.getByRole('button', { name: 'Save' }).dblclick();
  await expect(app.getByText('Place added')).toBeVisible();
  // Read once and without a retry, since the message above has already shown that saving is over.
  expect(readRoute()).toBe(LIST);
  const address = 'Schönhauser Allee 10, Berlin, Germany';
  const added = { uid: '', name: 'Grandma', address, radius: 120 };
  // Two bodies in all: the attempt that failed and the one that worked. The double press therefore
  // sent a single request, and the retry carried the same values.
  expect(await readSaved('POST')).toEqual([
    expect.objectContaining(added),
    expect.objectContaining(added),
  ]);

  await app.getByRole('button', { name: 'Grandma' }).click();
  await chooseAddress('Danziger Straße 50');
  await app.getByRole('slider', { name: 'Distance' }).fill('110');
  await app.getByRole('button', { name: 'Save' }).click();
  await expect(app.getByText('Place updated')).toBeVisible();
  await expect(app.getByText('Danziger Straße 50, Berlin, Germany')).toBeVisible();
  // Exactly one update. The latitude shows that the position of the new address was sent and not
  // just its text.
  expect(await readSaved('PUT')).toEqual([
    expect.objectContaining({ name: 'Grandma', latitude: 52.5357, radius: 110 }),
  ]);

  await app.getByRole('button', { name: 'Grandma' }).click();
  await app.getByRole('link', { name: 'Delete' }).click();
  await app.getByRole('button', { name: 'Remove' }).click();
  await expect(app.getByText('Grandma has been removed.')).toBeVisible();
  await expect(app.getByRole('button', { name: 'Grandma' })).toHaveCount(0);
  expect(readRoute()).toBe(LIST);
});

test('one press is enough to leave the name of a place', async ({ phone: { app } }) => {
  await app.getByRole('button', { name: 'Add a new place' }).click();
  await app.getByLabel('Place name').fill('Grandma');
  // The name field still has the focus. The same press has to leave it and open the address
  // search; if leaving the field swallowed the press, the search would not appear.
  await app.getByLabel('Address', { exact: true }).click();
  await expect(app.getByPlaceholder('Enter address')).toBeVisible();
});

test('a place that can’t be removed leaves the parent at the list', async ({
  phone: { app, openRoute, readRoute },
  sandbox,
}) => {
  // Two steps too many would end on one of these.
  for (const route of ['#/devices', '#/familyLocator', LIST]) await openRoute(route);
  // Matches single places only, so the list itself still loads while each removal fails.
  await sandbox.fail({ method: 'DELETE', path: `${PLACES}/*`, status: 500 });
  await app.getByRole('button', { name: 'School' }).click();
  await app.getByRole('link', { name: 'Delete' }).click();
  // A double press here must not take the parent back further than the list.
  await app.getByRole('button', { name: 'Remove' }).dblclick();
  await expect(app.getByText('Something went wrong.')).toBeVisible();
  await expect(app.getByRole('button', { name: 'School' })).toBeVisible();
  expect(readRoute()).toBe(LIST);
});

test('a message that is read meanwhile leaves what was entered of a place', async ({
  page,
  phone,
}) => {
  const { app } = phone;
  await app.getByRole('button', { name: 'Add a new place' }).click();
  // One locator for both forms: it finds the name field of whichever is open.
  const name = app.getByLabel('Place name');
  await name.fill('Grandma');
  await phone.press('Home screen');
  await phone.press('Shows an announcement');
  await page.getByText('News from Brevanta').click();
  await app.getByRole('button', { name: 'Got it' }).click();
  await expect(name).toHaveValue('Grandma');
  // Going back gives the entry up, so the form opened next has to be empty. Reading a message,
  // above, does not count as leaving.
  await phone.press('Back');
  await app.getByRole('button', { name: 'Add a new place' }).click();
  await expect(name).toHaveValue('');
});

test('a place too close to another one is refused where it can be mended', async ({ phone }) => {
  const { app } = phone;
  await app.getByRole('button', { name: 'School' }).click();
  await app.getByLabel('Address', { exact: true }).click();
  await app.getByPlaceholder('Enter address').fill('Kollwitz');
  await app.getByRole('button', { name: 'Kollwitzstraße 12' }).click();
  await app.getByLabel('Place name').fill('New school');
  await app.getByRole('button', { name: 'Save' }).click();
  // The refusal is tied to the address, the field that can mend it, and the new name stays.
  await expect(app.getByLabel('Address', { exact: true })).toHaveAccessibleDescription(
    /Location too close to saved place/,
  );
  await expect(app.getByLabel('Place name')).toHaveValue('New school');

  await phone.press('Back');
  // Neither the name entered for one place nor its refusal may turn up in the form of another.
  await app.getByRole('button', { name: 'Home' }).click();
  await expect(app.getByLabel('Place name')).toHaveValue('Home');
  await expect(app.getByText('too close')).toHaveCount(0);
  await phone.press('Back');
  await expect(app.getByText('Erich-Weinert-Straße 70, Berlin')).toBeVisible();
});

test('the sixteenth place is refused before anything is entered', async ({ phone, sandbox }) => {
  const { app } = phone;
  // Makes places numbered from 0, each a degree of latitude from the last, so none is near
  // another.
  const makePlaces = (length: number): PlacePayload[] =>
    Array.from({ length }, (_, index) => ({
      uid: `place-${index}`,
      name: `Place ${index}`,
      address: `Street ${index}`,
      latitude: index,
      longitude: 0,
      radius: 100,
    }));
  const restartWith = async (count: number) => {
    await sandbox.fail({ method: 'GET', path: PLACES, status: 200, body: makePlaces(count) });
    await phone.press('Start again');
    await app.getByText('Mila').first().waitFor();
    await phone.openRoute(LIST);
    // With 14 places the last one is "Street 13". Once it shows, the list has been loaded, so the
    // press on the button meets a known number of places.
    await app.getByText(`Street ${count - 1}`).waitFor();
    await app.getByRole('button', { name: 'Add a new place' }).click();
  };
  // With 14 places the fifteenth may still be entered, so the form opens. With 15 the dialog must
  // come instead.
  await restartWith(14);
  await expect(app.getByLabel('Place name')).toBeVisible();
  expect(phone.readRoute()).toBe(ADD);
  // Takes back the answer with 14 places before the one with 15 is set for the same path.
  await sandbox.recover();
  await restartWith(15);
  await expect(app.getByRole('dialog', { name: 'Places limit reached' })).toBeVisible();
});

test('places that did not load are not taken for none', async ({ phone, sandbox }) => {
  const { app } = phone;
  await sandbox.fail({ method: 'GET', path: PLACES, status: 500 });
  await phone.press('Start again');
  await app.getByText('Mila').first().waitFor();
  await phone.openRoute(LIST);
  // An empty list would tell the parent that there are no places, so a failed load needs its own
  // words and a way to try again.
  await expect(app.getByText('Your places could not be loaded.')).toBeVisible();
  await sandbox.recover();
  await app.getByRole('button', { name: 'Try again' }).click();
  await expect(app.getByRole('button', { name: 'Home' })).toBeVisible();
});
