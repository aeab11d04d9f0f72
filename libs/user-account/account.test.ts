/*
 * Checks the account's part of the state by dispatching actions and looking at what comes out.
 * `stateAfter` builds a new store without effects, sends the given actions through it in order and
 * returns the state tree, which the tests read through selectors or directly. No test depends on
 * another for its state. The rule for storage is called on its own, without a store.
 */
import { expect, it } from 'vitest'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import { setAuthenticated } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { signOut } from '@veltra/framework/signOut'
import { stateAfter } from '@veltra/testing/startStore'
import * as actions from './actions'
import { setBitcoinLightningAgreement, setTradingAgreement } from './agreements'
import * as identity from './identity'
import { spotFavoritedPairsSelector } from './selectors'
import { withoutPersonalData } from './storedAccount'

const settings = { account_id: 'AA1', username: 'maya', email: 'maya@mail.test', tier: 2 } as AccountSettings
const profile: AccountProfile = { first_name: 'Maya', last_name: 'Lind', country: 'DE', tier: 2 }

it('knows the user by a name that tells nothing, as long as they are signed in', () => {
  const known = stateAfter(actions.setAccountSettings(settings))
  const hash = identity.userHashSelector(known)
  expect(hash).toMatch(/^[0-9a-f]{64}$/)
  // Only the tier differs, 3 instead of 2, and the hash has to stay the same, or a change of tier
  // would make one user look like two.
  expect(identity.userHashSelector(stateAfter(actions.setAccountSettings({ ...settings, tier: 3 })))).toBe(
    hash,
  )
  expect(known.userAccount).toMatchObject({ accountSettingsLoaded: true, lastAccountFetch: expect.any(Date) })

  // Signing out puts the reducer's initial state back. It has neither settings nor hash, so both
  // read as undefined below.
  const left = stateAfter(actions.setAccountSettings(settings), setAuthenticated(false)).userAccount
  expect(left).toMatchObject({ accountSettingsLoaded: false })
  expect([left.accountSettings, left.userHash]).toEqual([undefined, undefined])
})

it('stores nothing of the account that tells who the user is', () => {
  // `in` is the direction towards storage. The last argument takes the place of the whole state.
  const store = (record: object, field: string) => withoutPersonalData.in(record, field, {})
  expect(store(settings, 'accountSettings')).toEqual({ tier: 2 })
  expect(store(profile, 'accountProfile')).toEqual({ country: 'DE', tier: 2 })
})

it('tells the names that the user has given', () => {
  const named = stateAfter(actions.setAccountProfile({ ...profile, middle_name: 'Ada' }))
  expect(identity.accountProfileFirstLastNameSelector(named)).toBe('Maya Lind')
  expect(identity.accountProfileFullNameSelector(named)).toBe('Maya Ada Lind')
  expect(identity.accountProfileFullNameSelector(stateAfter(actions.setAccountProfile({})))).toBeUndefined()
})

it('lays new preferences over those that it knows, and keeps those that stay the same', () => {
  // Builds new objects on each call, so that the second news equals the first without being
  // identical to it. With one shared object, the `toBe` below would prove nothing about the merge.
  const favorites = () => ({ spot: [{ instrument: 'BTC/USD' }] })
  const first = actions.setAccountPreferences({
    'global.favorite_pairs': favorites(),
    'global.language': 'en-us',
  })
  const known = spotFavoritedPairsSelector(stateAfter(first))
  const state = stateAfter(
    first,
    actions.setAccountPreferences({ 'global.favorite_pairs': favorites(), 'global.language': 'fr-fr' }),
  )
  expect(state.userAccount.accountPreferences).toEqual({
    'global.favorite_pairs': favorites(),
    'global.language': 'fr-fr',
  })
  // The merge drops values that are deeply equal to the known ones, so the old pairs stay in place
  // although the language next to them has changed.
  expect(spotFavoritedPairsSelector(state)).toBe(known)
})

it('takes no news about a preference while it is being changed', () => {
  const speak = (language: string) => ({ 'global.language': language })
  const read = (...later: Action[]) =>
    stateAfter(
      actions.setAccountPreferences(speak('en-us')),
      actions.updateAccountPreferences(speak('fr-fr')),
      ...later,
    ).userAccount.accountPreferences
  const late = actions.setAccountPreferences(speak('de-de'))
  // The write only marks its key as being saved and doesn't store `fr-fr`. While the mark is
  // there, `de-de` is dropped, which leaves `en-us`.
  expect(read(late)).toEqual(speak('en-us'))
  // The success action removes the mark, so the same late news is now taken.
  expect(read(actions.updateAccountPreferencesSuccess(speak('fr-fr')), late)).toEqual(speak('de-de'))
})

it('forgets the trading agreement with the user, and keeps what was agreed on this device', () => {
  const { user } = stateAfter(setTradingAgreement(true), setBitcoinLightningAgreement(true), signOut('Valid'))
  expect(user).toMatchObject({ tradingAgreementAgreed: false, bitcoinLightningAgreementAgreed: true })
})
