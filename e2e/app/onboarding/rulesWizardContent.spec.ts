/*
 * Chooses blocked apps and then blocked web categories for profile 301, and compares the tiles on
 * screen with the rules that were last sent. The setup opens the wizard at its first step, and the
 * single test depends on the order of what it does. Each part ends with Next, which saves. The
 * recorded calls are forgotten before the second save, so that it can't be mistaken for the first.
 */
import type { ProfileRulesPayload } from '../../../src/api/payloads/rules';
import { expect, test } from '../../sandboxTest';

/**
 * Apps carry their action as a number, web categories as text such as 'BLOCK'.
 */
const BLOCKED = 1;
const [ALCOHOL, GAMBLING] = [1, 7];

test.beforeEach(async ({ sandbox, signIn, page }) => {
  await sandbox.reset('new');
  await sandbox.setFlags({ useSimplifiedWizard: 'treatment' });
  await signIn('/profiles/301/rules?drawer=BlockedAppsRulesWizard');
  await page.getByRole('button', { name: 'Customize set up' }).click();
});

test('the apps and web categories that the parent wants are blocked, and no others', async ({
  page,
  sandbox,
}) => {
  const drawer = page.locator('.rck-drawer__container');
  // "Remove YouTube" counts as a tile. The part in brackets keeps the "Remove all" button out of
  // the count.
  const tiles = drawer.getByRole('button', { name: /^Remove (?!all)/ });
  const button = (name: string) => drawer.getByRole('button', { name, exact: true });
  const heading = (name: string) => drawer.getByRole('heading', { name, exact: true });
  // Gives the body of the latest save, or undefined as long as there is none. The cast hides that,
  // so toBeDefined is polled before the fields are read.
  const getSaved = async () => {
    const saves = (await sandbox.calls()).filter(({ path }) =>
      path.endsWith('/profiles/301/rules'),
    );
    return saves.findLast(({ method }) => method === 'PUT')?.body as ProfileRulesPayload;
  };

  // YouTube is suggested from the start and is the tile that has to go later.
  await expect(tiles).toHaveText(['YouTube']);

  // Going back drops what was ticked.
  await button('Add').click();
  await drawer.getByRole('textbox').fill('farm');
  await drawer.getByRole('checkbox', { name: 'Pony Farm' }).click();
  await button('Back').click();
  await expect(tiles).toHaveCount(1);

  // Reading about an app doesn't.
  await button('Add').click();
  await drawer.getByRole('textbox').fill('monsters');
  await drawer.getByRole('checkbox', { name: 'Maths Monsters' }).click();
  await drawer.getByRole('button', { name: /^Maths Monsters/ }).click();
  await expect(heading('Insights')).toBeVisible();
  await button('Back').click();
  // The details were opened in the middle of a choice. Both the search and the tick must have
  // outlived them.
  await expect(drawer.getByRole('textbox')).toHaveValue('monsters');
  await expect(drawer.getByRole('checkbox', { name: 'Maths Monsters' })).toBeChecked();
  await button('Save').click();

  await button('Remove YouTube').press('Enter');
  // The pressed button vanishes with its tile. Its neighbour takes over the focus, so keyboard
  // users don't lose their place.
  await expect(button('Remove Maths Monsters')).toBeFocused();
  await button('Next').click();

  await expect(heading('Blocked web categories')).toBeVisible();
  await expect.poll(getSaved).toBeDefined();
  const { app_rules } = await getSaved();
  const blocked = app_rules.application_list?.filter(({ action }) => action === BLOCKED);
  expect(app_rules.is_application_list).toBe(true);
  // The whole list is compared, so YouTube left behind as blocked would fail. Other fields of the
  // app may differ.
  expect(blocked).toEqual([expect.objectContaining({ name: 'Maths Monsters', mon_quota: 0 })]);

  await expect(button('Remove Gambling')).toBeVisible();
  await button('Add').click();
  // Adds a category to the suggested one, so that "Remove all" has to clear both kinds.
  await drawer.getByRole('checkbox', { name: 'News' }).click();
  await button('Save').click();
  await button('Remove all').click();
  const question = page.getByRole('dialog', { name: 'Remove blocked web categories?' });
  await question.getByRole('button', { name: 'Remove' }).click();
  await expect(tiles).toHaveCount(0);
  await expect(button('Remove all')).toBeDisabled();
  await button('Add').click();
  await drawer.getByRole('checkbox', { name: 'Gambling' }).click();
  await drawer.getByRole('checkbox', { name: 'Alcohol' }).click();
  await button('Save').click();
  // Without this, getSaved would find the save of the apps step, and the poll below would end too
  // early.
  await sandbox.forgetCalls();
  await button('Next').click();

  await expect(heading('Blocked web categories')).toBeHidden();
  await expect.poll(getSaved).toBeDefined();
  const { web } = await getSaved();
  // Order counts here: Gambling, 7, was ticked before Alcohol, 1, and the list keeps that order
  // instead of sorting by number.
  expect(web.categories?.filter(({ action }) => action === 'BLOCK')).toEqual([
    { category: GAMBLING, action: 'BLOCK' },
    { category: ALCOHOL, action: 'BLOCK' },
  ]);

  await button('Back').click();
  await expect(heading('Blocked web categories')).toBeVisible();
  // Two steps back, the apps must still be those chosen at first, untouched by what happened to
  // the categories.
  await button('Back').click();
  await expect(tiles).toHaveText(['Maths Monsters']);
});
