import type { TimeRestrictionsPayload } from '../../../src/api/payloads/rules';
import { expect, test } from '../../sandboxTest';

const NINE_PM = 1 << 21;
const EIGHT_PM = 1 << 20;

test('an evening is restricted with the mouse and the keyboard, and saved once', async ({
  page,
  sandbox,
  signIn,
}) => {
  const getSaves = async () => (await sandbox.calls()).filter(({ method }) => method === 'PUT');
  const getHour = (name: string) => page.getByRole('button', { name, exact: true });
  await signIn('/profiles/302/rules/restrictedTimes/devices/11020');

  // The columns themselves are the larger half of a part of the day.
  const night = page.getByRole('button', { name: 'Night' });
  const columns = page.locator('section').filter({ has: night }).locator('[aria-hidden="true"]');
  await columns.first().click();
  await expect(night).toHaveAttribute('aria-expanded', 'true');
  await getHour('Mondays, 21:00').hover();
  // However slow the machine, the changes follow each other within a moment.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 30_000);
  await page.mouse.down();
  await getHour('Wednesdays, 21:00').hover();
  await page.mouse.up();
  for (const day of ['Mondays', 'Tuesdays', 'Wednesdays']) {
    await expect(getHour(`${day}, 21:00`)).toHaveAttribute('aria-pressed', 'true');
  }
  await expect(getHour('Thursdays, 21:00')).toHaveAttribute('aria-pressed', 'false');

  await page.getByRole('button', { name: 'Afternoon' }).press('Enter');
  await page.keyboard.press('Tab');
  for (let hour = 13; hour < 20; hour += 1) await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Space');
  await expect(getHour('Mondays, 20:00')).toBeFocused();
  await expect(getHour('Mondays, 20:00')).toHaveAttribute('aria-pressed', 'true');

  await page.clock.resume();
  await expect.poll(async () => (await getSaves()).length).toBe(1);
  const [save] = await getSaves();
  const hours = (save?.body as TimeRestrictionsPayload | undefined)?.time_ranges;
  const [mon = 0, wed = 0, thr = 0] = [hours?.mon, hours?.wed, hours?.thr].map(Number);
  expect(mon & (EIGHT_PM | NINE_PM)).toBe(EIGHT_PM | NINE_PM);
  expect(wed & (EIGHT_PM | NINE_PM)).toBe(NINE_PM);
  expect(thr & NINE_PM).toBe(0);
});
