/*
 * Checks the margin declaration from both ends. The first tests put a profile and a declaration
 * into the state and read the selectors; the later ones run the effects in a store with a made-up
 * client and wait for the state that follows. Several of these let an answer fail or stay away, to
 * show that a declaration is neither sent twice nor wrongly taken for lost.
 */
import { expect, it, vi } from 'vitest'
import type { AccountProfile, UserDeclaration } from '@veltra/api/operations/accountRecords'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { startStore, stateAfter } from '@veltra/testing/startStore'
import { setAccountProfile } from '../actions'
import {
  setMarginElibilityDeclaration,
  submitCanadaClientCertification,
  submitMarginEligibilityDeclaration,
} from './actions'
import { createMarginEligibilityEffects } from './effects'
import * as selectors from './selectors'

/**
 * The cast lets a profile hold nothing but the country, which is what these selectors and effects
 * go by.
 */
const profileOf = (country: string) => setAccountProfile({ country } as AccountProfile)
/**
 * Without a declaration the state is that of an account whose declaration has not been loaded.
 */
const after = (country: string, declared?: UserDeclaration) =>
  stateAfter(profileOf(country), ...(declared ? [setMarginElibilityDeclaration(declared)] : []))

// In the US, undefined means that the declaration is still to come, while DE needs none and has
// its answer at once. An enabled declaration counts as approved even while its status is pending,
// but a disabled one does not. In the last row two permitted client entries disagree, and the
// pending shutoff wins over the approval.
it.each<[string, UserDeclaration | undefined, selectors.MarginEligibilityStatus | undefined]>([
  ['DE', undefined, 'NOT_REQUIRED'],
  ['US', undefined, undefined],
  ['US', { eligible_contract_participant: { declaration: 'unset', status: 'approved' } }, 'NOT_ENROLLED'],
  ['US', { eligible_contract_participant: { declaration: 'enabled', status: 'pending' } }, 'APPROVED'],
  ['US', { eligible_contract_participant: { declaration: 'disabled', status: 'pending' } }, 'PENDING'],
  ['CA', { permitted_client_ontario: { declaration: 'disabled', status: 'user-rejected' } }, 'REJECTED'],
  [
    'CA',
    {
      permitted_client_ontario: { declaration: 'enabled', status: 'approved' },
      permitted_client_canada: { declaration: 'enabled', status: 'shutoff-pending' },
    },
    'SHUTOFF_PENDING',
  ],
])('tells how a declaration in %s stands: %j', (country, declared, status) => {
  expect(selectors.marginEligibilityStatusSelector(after(country, declared))).toBe(status)
})

it('asks nobody but Canadians for a certification', () => {
  const declared = {
    permitted_client_canada: { declaration: 'disabled' },
    accredited_investor: { declaration: 'enabled', status: 'approved' },
  } as const
  // The third part, eligible_investor, is missing unless a test adds it.
  const read = (country: string, more = {}) =>
    selectors.canadaClientCertificationStatusSelector(after(country, { ...declared, ...more }))
  expect(read('DE').aggregate).toBe('some_unset')
  // One of the three questions is still open here, so the whole is unset although two are
  // answered.
  expect(read('CA').aggregate).toBe('some_unset')
  // The answer to the third question completes the set. Both disabled entries read as rejected,
  // the enabled one as not_rejected.
  expect(read('CA', { eligible_investor: { declaration: 'disabled' } })).toEqual({
    aggregate: 'all_set',
    details: { permitted: 'rejected', accredited: 'not_rejected', eligible: 'rejected' },
  })
})

// The two countries send different shapes: the plain word in the US, an object with a selection in
// Canada. The last row shows that the sentence must match in its capitals; otherwise the payload
// is empty.
it.each([
  ['US', 'I AM NOT AN ECP', { eligible_contract_participant: 'disabled' }],
  ['CA', 'I AM A PERMITTED CLIENT', { permitted_client_canada: { selection: 'enabled' } }],
  ['US', 'i am an ecp', {}],
])('declares in %s with "%s" exactly that, and loads how it stands', async (country, sentence, payload) => {
  const getUserDeclaration = vi.fn(async () => ({ data: { result: {} } }))
  const createUserDeclaration = vi.fn(async () => undefined)
  const client = { getUserDeclaration, createUserDeclaration }
  const { store } = startStore(createMarginEligibilityEffects(client as never))
  // The load after the submission passes its filter just for a signed-in user with a country that
  // needs a declaration, so all of this has to be in the state first.
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  store.dispatch(profileOf(country))
  store.dispatch(submitMarginEligibilityDeclaration(sentence))
  await vi.waitFor(() =>
    expect(selectors.marginEligibilityDeclarationSelector(store.getState())).toMatchObject({
      isLoading: false,
      success: true,
    }),
  )
  expect(createUserDeclaration).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ payload }))
  // The single read is the load after the success. As the send got its answer, nothing had to be
  // read back to check it.
  expect(getUserDeclaration).toHaveBeenCalledOnce()
})

it.each([
  ['has arrived though its answer got lost', 'enabled', { success: true }],
  ['was lost itself', 'unset', { success: false, error: { message: 'connection lost' } }],
] as const)('knows whether a declaration %s', async (_case, declaration, outcome) => {
  // The stored declaration never changes in this client. With 'enabled' it already matches the
  // sentence, so the failed send counts as arrived; with 'unset' it does not, and the error of the
  // send comes through.
  const client = {
    getUserDeclaration: async () => ({
      data: { result: { eligible_contract_participant: { declaration } } },
    }),
    createUserDeclaration: () => Promise.reject(new Error('connection lost')),
  }
  const { store } = startStore(createMarginEligibilityEffects(client as never))
  store.dispatch(profileOf('US'))
  // Switched on before the submission, so that the waits within it run on the false clock.
  vi.useFakeTimers()
  store.dispatch(submitMarginEligibilityDeclaration('I AM AN ECP'))
  await vi.advanceTimersByTimeAsync(SETTLED_AFTER_MS)
  // The real clock is back before the check, so a failing check does not leave the false one to
  // the next test.
  vi.useRealTimers()
  expect(selectors.marginEligibilityDeclarationSelector(store.getState())).toMatchObject({
    ...outcome,
    isLoading: false,
  })
})

it('lets the user declare again when no answer comes', async () => {
  vi.useFakeTimers()
  // A promise that never settles stands for an answer that doesn't come.
  const client = { createUserDeclaration: () => new Promise(() => {}) }
  const { store } = startStore(createMarginEligibilityEffects(client as never))
  const read = () => selectors.marginEligibilityDeclarationSelector(store.getState())
  store.dispatch(profileOf('US'))
  store.dispatch(submitMarginEligibilityDeclaration('I AM AN ECP'))
  // The flag is set during the dispatch itself, before any time has passed.
  expect(read().isLoading).toBe(true)
  // As long as the timeout of the submitting effect; change both together.
  await vi.advanceTimersByTimeAsync(30_000)
  vi.useRealTimers()
  expect(read()).toMatchObject({ isLoading: false, success: false, error: expect.anything() })
})

it('certifies a Canadian once, though declarations don’t load at first and an answer gets lost later', async () => {
  // Plays the record at the exchange, which the reads return as it is at that moment.
  let declared: UserDeclaration = { permitted_client_ontario: { declaration: 'unset' } }
  const getUserDeclaration = vi.fn(async () => ({ data: { result: declared } }))
  // Stores first and throws afterwards: the declaration has arrived, but its answer is lost.
  const createUserDeclaration = vi.fn(async () => {
    declared = {
      permitted_client_ontario: { declaration: 'disabled' },
      accredited_investor: { declaration: 'enabled' },
      eligible_investor: { declaration: 'disabled' },
    }
    throw new Error('connection lost')
  })
  const { store } = startStore(
    createMarginEligibilityEffects({ getUserDeclaration, createUserDeclaration } as never),
  )
  // Submits the same certification again and waits for the given outcome, so that the three tries
  // below run one after the other.
  const certifyUntil = (outcome: object) => {
    store.dispatch(submitCanadaClientCertification('accredited'))
    return vi.waitFor(() =>
      expect(selectors.canadaClientCertificationSelector(store.getState())).toMatchObject(outcome),
    )
  }
  // Fails the next read alone, which is that of the first try. As nobody is signed in, no load of
  // the effects can use it up.
  getUserDeclaration.mockRejectedValueOnce(new Error('offline'))
  await certifyUntil({ error: { message: 'User declarations not loaded' } })
  expect(createUserDeclaration).not.toHaveBeenCalled()
  // The second try reads the open declaration, sends the certification and loses the answer.
  await certifyUntil({ error: { message: 'connection lost' } })
  // The third try finds the certification on record and succeeds without sending, and the error of
  // the second is cleared.
  await certifyUntil({ success: true, error: undefined })
  // One send over all three tries, with the Ontario entry as it was on record.
  expect(createUserDeclaration).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      payload: {
        permitted_client_ontario: { selection: 'disabled' },
        accredited_investor: { selection: 'enabled' },
        eligible_investor: { selection: 'disabled' },
      },
    }),
  )
})
