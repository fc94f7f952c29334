/*
 * Changes switches, checkboxes, radios, colours, sliders and a duration as a user would, and
 * checks the state each control exposes. The first two tests open the Choices section and the last
 * one Pickers, so every test navigates for itself. Within a test the steps build on each other,
 * since each press starts from the state the one before it left.
 */
import { expect, test } from '@playwright/test';

test('choices are made by keyboard', async ({ page }) => {
  await page.goto('/sandbox/kit/index.html?section=Choices');

  const alerts = page.getByRole('switch', { name: 'Alerts' });
  await alerts.press('Space');
  await expect(alerts).not.toBeChecked();

  const everyDay = page.getByRole('checkbox', { name: 'Every day' });
  await everyDay.press('Space');
  await expect(everyDay).not.toBeChecked();
  // The state is read after Tab, so a Tab that toggled as well would undo Enter and be noticed
  // here.
  await everyDay.press('Enter');
  await everyDay.press('Tab');
  await expect(everyDay).toBeChecked();

  await page.getByRole('radio', { name: 'allow' }).press('ArrowRight');
  await expect(page.getByRole('radio', { name: 'block' })).toBeChecked();

  const red = page.getByRole('gridcell', { name: 'red' });
  await red.press('Enter');
  await expect(red).toHaveAttribute('aria-selected', 'false');
  await red.press('Space');
  await expect(red).toHaveAttribute('aria-selected', 'true');

  const radius = page.getByRole('slider', { name: 'Radius' });
  // Two sliders share this name, and End takes each to its own maximum.
  await radius.first().press('End');
  await expect(page.getByText('500 m')).toBeVisible();
  await radius.last().press('End');
  await expect(page.getByText('250 m')).toBeVisible();
});

test('the text beside a checkbox does not toggle it, the box does', async ({ page }) => {
  await page.goto('/sandbox/kit/index.html?section=Choices');
  const everyDay = page.getByRole('checkbox', { name: 'Every day' });
  await page.getByText('Every day').click();
  await expect(everyDay).toBeChecked();
  await everyDay.click();
  await expect(everyDay).not.toBeChecked();
});

test('a duration is typed over, field by field', async ({ page }) => {
  await page.goto('/sandbox/kit/index.html?section=Pickers');
  const hours = page.locator('[name="duration-hours"]').first();
  const minutes = page.locator('[name="duration-minutes"]').first();
  const isSelected = () => page.evaluate(() => window.getSelection()?.toString());

  await hours.click();
  // The digits replace the old value only while it is selected, so typing waits for the selection.
  await expect.poll(isSelected).toBe('01');
  await page.keyboard.type('12');
  await expect(hours).toHaveValue('12');

  await page.keyboard.press('Tab');
  await expect.poll(isSelected).toBe('30');
  // 615 minutes are 10 hours and 15 minutes. Leaving the field adds the hours to the 12 already
  // there, which gives 22 and 15.
  await page.keyboard.type('615');
  await minutes.blur();
  await expect(hours).toHaveValue('22');
  await expect(minutes).toHaveValue('15');

  await hours.click();
  // A decimal comma is accepted: 1,25 hours become 01 and 15. The raw text stays until Tab leaves
  // the field.
  await page.keyboard.type('1,25');
  await expect(hours).toHaveValue('1,25');
  await expect(minutes).toHaveValue('00');
  await page.keyboard.press('Tab');
  await expect(hours).toHaveValue('01');
  await expect(minutes).toHaveValue('15');
  await page.keyboard.press('ArrowUp');
  await expect(minutes).toHaveValue('16');
});
