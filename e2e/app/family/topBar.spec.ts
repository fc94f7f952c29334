import { expect, test } from '../../sandboxTest';

test('what the service announces goes before the offer to invite a friend', async ({
  context,
  page,
  sandbox,
  signIn,
}) => {
  await sandbox.setFlags({ tmpReferralProgram: true, tmpDisplayReferralTopbar: true });
  await context.request.post('/sandbox/campaign', { data: { isShown: true } });
  await context.route('https://brevanta.example/**', (route) => route.fulfill({ body: 'Summer' }));
  await signIn();
  const campaign = page.getByRole('button', { name: /^A summer without quarrels/ });
  const opened = page.waitForEvent('popup');
  await campaign.click();
  const website = await opened;
  await expect(website).toHaveURL('https://brevanta.example/summer');
  await website.close();

  await context.request.post('/sandbox/campaign', { data: { isShown: false } });
  await page.reload();
  await expect(page.getByRole('button', { name: /INVITE NOW/ })).toBeVisible();
  await expect(campaign).toBeHidden();
});
