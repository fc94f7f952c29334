import { expect, it } from 'vitest';
import { normalizePhoneNumber } from '~/config/text/phones';
import { checkEmail, checkPhone } from './contactChecks';

const known = ['+493010000002', '0151 2345 6789', 'oma@example.com', '112'];
const contacts = { known, takenText: 'taken' };
const INVALID = 'Add a valid phone number';

it.each([
  ['+49 30 901820', undefined, '+4930901820'],
  ['030 - 90 18 20', undefined, '+4930901820'],
  ['(030) 901820 ', undefined, '+4930901820'],
  ['+34 612 34 56 78', undefined, '+34612345678'],
  ['0049 30 901820', undefined, '+4930901820'],
  ['030 1000 0002', 'taken', '+493010000002'],
  ['+49 (30) 1000-0002', 'taken', '+493010000002'],
  ['+49 151 23456789', 'taken', '+4915123456789'],
  ['030 5', INVALID, undefined],
  ['call me 030 901820', INVALID, undefined],
  ['+999 30 901820', INVALID, undefined],
  ['  ', 'Field required', undefined],
])('reads the number "%s" as a family in Germany means it', (text, problem, stored) => {
  expect(checkPhone(text, 'DE', contacts)).toBe(problem);
  if (stored) expect(normalizePhoneNumber(text, 'DE')).toBe(stored);
});

it.each([
  ['Opa@Example.com ', undefined],
  ['OMA@example.com', 'taken'],
  ['opa@', 'Invalid email address'],
  [`${'a'.repeat(224)}@example.com`, 'Email should not be longer than 235 characters'],
])('checks the address "%s"', (text, problem) => {
  expect(checkEmail(text, contacts)).toBe(problem);
});
