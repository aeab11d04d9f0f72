/*
 * Runs the account effects in a real store, against clients that hold just the requests a test
 * needs and on a clock that moves only when told to. Each test calls `start`, dispatches actions,
 * lets time pass and then looks at the requests, the state or the dispatched actions.
 * `clock.pass()` is needed even where no time has to go by, because it also gives the promises
 * their turns to settle.
 */
import { expect, it, vi } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { saveRegulatoryItemAcknowledgement } from '@veltra/app-shared/appState/actions'
import { logoutAll, setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { createAction } from '@veltra/framework/createAction'
import { changeSession } from '@veltra/framework/session'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import * as actions from './actions'
import { CLOSURE_UNCERTAIN } from './closure/effects'
import { createUserAccountEffects } from './effects'
import { accountClosureErrorSelector, accountProfileUpdateErrorSelector } from './selectors'

const answer = (result: unknown) => Promise.resolve({ data: { result } })
/**
 * The exchange has answered with a 400, so the request is known to have been turned down. `lose`
 * leaves open whether it arrived.
 */
const refuse = () =>
  Promise.reject(new VwebRequestError('No', { response: new Response('', { status: 400 }) }))
const lose = () => Promise.reject(new Error('Network request failed'))

/** A user who is signed in, and the exchange as these requests answer for it. */
const start = (client: Record<string, unknown>) => {
  changeSession()
  const clock = createClock()
  const { store, dispatched } = startStore(createUserAccountEffects(client as never, clock))
  store.dispatch(setCsrfAuth('held'))
  // The closure effect ignores its action unless the user is authenticated.
  store.dispatch(setAuthenticated(true))
  // Takes an action creator as well as an action, since both carry a `type`. It counts anew on
  // each call and includes what the effects dispatched.
  const count = ({ type }: { type: string }) => dispatched.filter(action => action.type === type).length
  return { clock, count, dispatched, store }
}

it('loads the settings until they are there, or the user leaves', async () => {
  const readSettings = vi.fn(lose).mockImplementationOnce(lose).mockImplementationOnce(lose)
  const { clock, store } = start({ readSettings })
  store.dispatch(actions.loadAccountSettings())
  // The first request fails without delay and the second follows within these 5 s. The third comes
  // within the next 10 s, and after signing out a whole minute brings no fourth.
  await clock.pass(5000)
  expect(readSettings).toHaveBeenCalledTimes(2)
  await clock.pass(10_000)
  expect(readSettings).toHaveBeenCalledTimes(3)
  store.dispatch(setAuthenticated(false))
  await clock.pass(60_000)
  expect(readSettings).toHaveBeenCalledTimes(3)
})

it('names as tradable what the exchange offers to the user', async () => {
  const pair = (name: string, enabled_for_user: boolean, status = 'online') => ({
    name,
    enabled_for_user,
    status,
  })
  // Two have to drop out: ADAUSD isn't enabled for the user, and OLDUSD is enabled but delisted.
  const pairs = [
    pair('XBTUSD', true),
    pair('ADAUSD', false),
    pair('OLDUSD', true, 'delisted'),
    pair('ETHUSD', true),
  ]
  const { clock, store } = start({ getUserPairs: () => answer(pairs) })
  store.dispatch(actions.loadAccountAvailablePairs())
  await clock.pass()
  expect(store.getState().userAccount.accountAvailablePairs).toEqual(['XBTUSD', 'ETHUSD'])
})

it('doesn’t wait for ever for an answer to a change of the profile', async () => {
  // This promise never settles, so only a timeout can end an attempt.
  const { clock, store } = start({ updateProfile: () => new Promise(() => {}) })
  store.dispatch(actions.updateAccountProfile({ city: 'Kiel' }, []))
  // Four attempts of 20 s with three pauses of 500 ms between them make 81.5 s. The error is
  // checked before each step, so it must still be missing after 61.5 s.
  for (const wait of [20_000, 500, 20_000, 500, 20_000, 500, 20_000]) {
    expect(accountProfileUpdateErrorSelector(store.getState())).toBeUndefined()
    await clock.pass(wait)
  }
  expect(accountProfileUpdateErrorSelector(store.getState())).toBeDefined()
})

it('changes the profile, and reads it again; after four refusals it tells why', async () => {
  const changed = createAction('CHANGED')
  const updateProfile = vi.fn(() => answer({}))
  const readProfile = vi.fn(() => answer({ city: 'Kiel' }))
  const { clock, count, store } = start({ updateProfile, readProfile })
  const change = () => store.dispatch(actions.updateAccountProfile({ city: 'Kiel' }, [changed()]))
  change()
  await clock.pass()
  expect([count(changed), store.getState().userAccount.accountProfile]).toEqual([1, { city: 'Kiel' }])

  updateProfile.mockImplementation(refuse as never)
  change()
  await clock.pass(1500)
  // One call from the successful change and four refused ones, with three pauses of 500 ms filling
  // the 1500 ms.
  expect(updateProfile).toHaveBeenCalledTimes(5)
  expect(accountProfileUpdateErrorSelector(store.getState())).toBeDefined()
  // Still the one from the first change: the follow-up actions must not run after a failed one.
  expect(count(changed)).toBe(1)
})

it.each([
  ['sends a wish to close the account again that was refused', refuse, 4, 'VwebRequestError'],
  ['never repeats one that may have arrived', lose, 1, CLOSURE_UNCERTAIN],
])('%s', async (_rule, fail, times, error) => {
  const openZendeskRequest = vi.fn(fail)
  const { clock, count, store } = start({ openZendeskRequest })
  const settings = { account_id: 'AA1', username: 'maya', email: 'maya@mail.test' } as AccountSettings
  // With the settings loaded and an email in them, the effect accepts the ticket and has no need
  // of `readSettings`, which this client lacks.
  store.dispatch(actions.setAccountSettings(settings))
  store.dispatch(actions.createClosureTicket([{ tag: 'a' }, { tag: 'b' }]))
  // The first step lets the first attempt fail; the others match the retry delays, which double
  // from 5 s to 10 s and 20 s. A refusal thus leads to four requests, while a lost one stops the
  // retries after the first.
  for (const pause of [0, 5000, 10_000, 20_000]) await clock.pass(pause)
  expect(openZendeskRequest).toHaveBeenCalledTimes(times)
  expect(accountClosureErrorSelector(store.getState())).toBe(error)
  expect(count(logoutAll)).toBe(0)
})

it('closes the account although only what the device has stored of it is there', async () => {
  const openZendeskRequest = vi.fn((_request: object) => answer({}))
  const readSettings = () => answer({ account_id: 'AA1', email: 'maya@mail.test' })
  const { clock, count, store } = start({ openZendeskRequest, readSettings })
  // No settings were set before this, so they don't count as loaded, and the account id has to
  // come from `readSettings`.
  store.dispatch(actions.createClosureTicket([{ tag: 'a' }, { tag: 'b' }]))
  await clock.pass()
  expect(openZendeskRequest.mock.calls[0]?.[0]).toMatchObject({
    payload: {
      custom_fields: [
        { id: 23673033, value: 'other' },
        { id: 360030769272, value: 'AA1' },
        { id: 360046667571, value: ['a', 'b'] },
      ],
    },
  })
  // Signing out everywhere follows only a request that went through; the failed ones above led to
  // none.
  expect(count(logoutAll)).toBe(1)
})

it('adds what the user accepts to all that they have accepted before', async () => {
  const stored = { 'global.terms_acknowledgement': { tos: { dt: '2024-05-01' } } }
  const updatePreferences = vi.fn(async (_request: object) => undefined)
  const { clock, store } = start({ getAccountPreferencesTyped: async () => stored, updatePreferences })
  store.dispatch(saveRegulatoryItemAcknowledgement('risk'))
  // Sent before the first has had any answer. The last write must still hold both items beside the
  // stored `tos`, or one acceptance would overwrite another.
  store.dispatch(saveRegulatoryItemAcknowledgement('fees'))
  await clock.pass()
  const accepted = { dt: expect.stringMatching(/^\d{4}-\d\d-\d\d$/) }
  expect(updatePreferences.mock.lastCall?.[0]).toMatchObject({
    payload: {
      'global.terms_acknowledgement': { tos: { dt: '2024-05-01' }, risk: accepted, fees: accepted },
    },
  })
})
