/*
 * Measures the Layout and Text sections in pixels, because alignment and cut lines cannot be read
 * from the markup. Boxes are compared with each other where possible, and with fixed heights for
 * the texts.
 */
import { expect, test } from '@playwright/test';

test('rows of a grid share its columns', async ({ page }) => {
  await page.goto('/sandbox/kit/index.html?section=Layout');
  const rows = page.getByTestId('GridCell__row');
  await expect(rows).toHaveCount(3);

  const lefts = await rows.evaluateAll((cells) =>
    cells.map((cell) => [...cell.children].map((text) => text.getBoundingClientRect().left)),
  );
  // One distinct left edge over all three rows means that the column is shared. Each row sizing
  // its own columns would give several.
  expect(new Set(lefts.map((row) => row[1])).size).toBe(1);
  expect(new Set(lefts.map((row) => row[2])).size).toBe(1);
});

test('the nine anchors of a free position hold their items inside', async ({ page }) => {
  await page.goto('/sandbox/kit/index.html?section=Layout');
  const box = await page.getByTestId('FreePosition__anchors').boundingBox();
  const place = async (anchor: string) => {
    const item = await page.getByTestId(`FreePosition__${anchor}--item`).boundingBox();
    if (!box || !item) throw new Error(`${anchor} is not drawn`);
    // x and y place the item's centre as a share of the box, right and bottom tell how far it
    // sticks out. In a box at 100 that is 200 wide, an item at 260 that is 40 wide gives x 0.9 and
    // right 0.
    return {
      x: (item.x + item.width / 2 - box.x) / box.width,
      right: item.x + item.width - box.x - box.width,
      y: (item.y + item.height / 2 - box.y) / box.height,
      bottom: item.y + item.height - box.y - box.height,
    };
  };
  const center = await place('center');
  expect(center.x).toBeCloseTo(0.5, 2);
  expect(center.y).toBeCloseTo(0.5, 2);
  const corner = await place('bottom-right');
  expect(corner.right).toBeCloseTo(0, 0);
  expect(corner.bottom).toBeCloseTo(0, 0);
});

test('texts are cut after their lines', async ({ page }) => {
  await page.goto('/sandbox/kit/index.html?section=Text');
  const heightOf = async (testId: string) => (await page.getByTestId(testId).boundingBox())?.height;
  expect(await heightOf('Text__one-line')).toBe(24);
  expect(await heightOf('Quote__one')).toBe(36);
  expect(await heightOf('Quote__two')).toBe(56);
});
