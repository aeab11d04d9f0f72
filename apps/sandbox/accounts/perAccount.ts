import type { Account } from './demoAccounts'

/**
 * A place for what one family of routes remembers of each account, so that a new family needs no change elsewhere.
 * The record is made at its first use and ends with its sandbox.
 */
export function perAccount<State extends object>(create: (account: Account) => State) {
  const states = new WeakMap<Account, State>()
  return (account: Account): State => {
    let state = states.get(account)
    if (!state) states.set(account, (state = create(account)))
    return state
  }
}
