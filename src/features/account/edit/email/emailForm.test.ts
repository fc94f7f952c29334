import { expect, it } from 'vitest';
import { findEmailErrors } from './emailForm';

const OWN = 'Katharina@brevanta.example';

it.each([
  ['', '', ['Field required', 'Field required']],
  ['katharina@brevanta.example', OWN, ["That is your account's current email!", undefined]],
  ['berg@brevanta', 'berg@brevanta.example', ['Invalid email address', 'Emails must match']],
  ['berg@brevanta.example', 'Berg@Brevanta.example', [undefined, undefined]],
])('the new address "%s", repeated as "%s"', (email, confirmEmail, errors) => {
  const found = findEmailErrors({ email, confirmEmail, password: 'secret' }, OWN);
  expect([found.email, found.confirmEmail]).toEqual(errors);
});
