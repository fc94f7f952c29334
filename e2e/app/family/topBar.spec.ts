import { CAMPAIGN } from '../../../sandbox/service/calls/account/campaigns';
import { expect, test } from '../../phoneTest';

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

const announce = (link: string) => ({
  path: '/v2/accounts/*/notifications',
  body: { total_count: 1, items_list: [{ ...CAMPAIGN, action: { ...CAMPAIGN.action, link } }] },
});

test('on a phone, its link leads to a page of the app, a mail or a call without a question', async ({
  baseURL,
  page,
  phone,
  sandbox,
  signInOnPhone,
}) => {
  const follow = async (link: string) => {
    await sandbox.recover();
    await sandbox.fail(announce(link));
    await phone.press('Start again');
    await phone.app.getByRole('button', { name: /^A summer without quarrels/ }).click();
  };
  await signInOnPhone();
  for (const link of [
    'mailto:summer@brevanta.example',
    'tel:030123',
    'https://summer.example/',
    `${baseURL}/parents-app-news#/devices`,
  ]) {
    await follow(link);
    await expect(page.getByText(link).first()).toBeAttached();
  }
  for (const link of ['/devices', `${baseURL}/parents-app#/devices`]) {
    await follow(link);
    await expect.poll(phone.readRoute).toBe('#/devices');
  }
});
