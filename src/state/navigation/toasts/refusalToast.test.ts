import { describe, expect, it } from 'vitest';
import { APIError } from '~/api/errors';
import { json } from '~/api/testService';
import { createTestStore } from '~/state/core/testStore';
import { showRefusal } from './refusalToastThunks';

describe('why a change was refused', () => {
  const answers: [object, string[]][] = [
    [
      { old_password: ['old password does not match'] },
      ['Invalid current password.', 'Please try again.'],
    ],
    [{ password: ['password does not match'] }, ['Invalid password.', 'Please try again.']],
    [
      { error_description: 'Invalid credentials given.' },
      ['Invalid password.', 'Please try again.'],
    ],
    [{ error: 'Account email already exists.' }, ['This email address is already in use.']],
    [{ error: 'other' }, ['Something went wrong.', 'Please try again.']],
  ];
  it.each(answers)('%o', async (body, texts) => {
    const dispatched: unknown[] = [];
    const error = new APIError(json(body, 400), 'password', 'PUT');
    const { store } = createTestStore();
    await showRefusal(error)(
      (action: unknown) => dispatched.push(action) as never,
      store.getState,
      undefined,
    );
    expect(dispatched).toMatchObject([{ type: 'SHOW_TOAST', payload: { texts } }]);
  });
});
