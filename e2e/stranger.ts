import type { Account } from '../apps/sandbox/accounts/demoAccounts'

/** Somebody who has no more than an account. */
export const createStranger = (): Account => ({
  id: 'AA00000001TRADER',
  username: 'olga',
  password: 'green-window-84!',
  email: 'olga@example.com',
  country: 'DE',
  firstName: '',
  lastName: '',
  city: '',
  birthday: '',
  created: 0,
  past: [],
})
