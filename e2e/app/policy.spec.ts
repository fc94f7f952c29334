import { expect, test } from '../sandboxTest';

test('the built app runs no script that was slipped into it, and in no stranger’s frame', async ({
  page,
  refusals,
  signIn,
}) => {
  test.skip(!process.env['E2E_BUILT'], 'The dev server has no policy');
  await signIn();
  await expect(page.getByText('Shortcuts')).toBeVisible();
  expect(refusals).toEqual([]);

  await page.evaluate(() => {
    const script = document.createElement('script');
    script.textContent = 'document.title = "taken"';
    document.head.append(script);
  });
  await expect.poll(() => refusals.splice(0)).toEqual([expect.stringContaining('script-src')]);
  expect(await page.title()).not.toBe('taken');

  const answer = await page.request.get('/');
  expect(answer.headers()['content-security-policy']).toContain("frame-ancestors 'self'");
});
