import { expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { savePhoneAndSendCode } from '~/features/account/security/savePhoneThunks';
import { fetchAccount } from '~/state/account/accountThunks';
import { changePhone } from './changePhoneThunks';

const OLD = '+49 30 901820';
const SLIP = '+49 30 901829';
const NEW = '+49 30 901821';

it.each([
  { what: 'a slip and its correction', saved: [SLIP, NEW], codes: [true, true] },
  { what: 'a slip and the old number', saved: [SLIP, OLD], codes: [true, true] },
  { what: 'a slip that is none', saved: [SLIP, SLIP], codes: [true, true] },
  { what: 'unread since', isUnread: true, saved: [SLIP, SLIP, NEW], codes: [true, true, true] },
  { what: 'a slip on the page of the recovery phone', slip: SLIP, saved: [NEW], codes: [true] },
  { what: 'the same number', saved: [OLD], codes: [false] },
  { what: 'no recovery phone', isVerified: false, saved: [SLIP, NEW], codes: [false, false] },
  { what: 'codes switched off', isEnabled: false, saved: [SLIP, NEW], codes: [false, false] },
  { what: 'no proven address', isAddressProven: false, saved: [SLIP], codes: [false] },
])('a new phone number has to be proven in place of the recovery phone: $what', async (plan) => {
  const { saved, codes, isUnread = false } = plan;
  const { isVerified = true, isAddressProven = true, isEnabled = true } = plan;
  vi.spyOn(FEATURE_FLAG_REGISTRY.tmp2FactorAuthSettings, 'isEnabled').mockReturnValue(isEnabled);
  const { store, service } = await createSandboxStore();
  await service.post('sandbox/account', {
    email_auth_validated: isAddressProven,
    telephone: OLD,
    telephone_validated: isVerified,
  });
  await store.dispatch(fetchAccount());
  if (isUnread) await service.post('sandbox/faults', { path: '/v1/accounts/me', status: 500 });
  if (plan.slip) {
    await store.dispatch(savePhoneAndSendCode(plan.slip));
    await store.dispatch(fetchAccount());
  }
  const asked: boolean[] = [];
  for (const telephone of saved) {
    asked.push(await store.dispatch(changePhone(telephone)));
    // By now the service takes no number for the recovery phone.
    if (!isUnread) await store.dispatch(fetchAccount());
  }
  expect(asked).toEqual(codes);
});
