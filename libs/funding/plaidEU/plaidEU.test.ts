/*
 * Runs the effects, the reducer and the selectors together in a real store, with a fake client and
 * a clock that the tests move by hand. Loads are started by dispatching actions, and the results
 * are read from the state or from the calls that the client got. The later tests need no effects:
 * they apply actions with stateAfter and check what the selectors make of them.
 */
import { expect, it, vi } from 'vitest'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import type { PlaidInstitution } from '@veltra/api/operations/linkedAccountRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { getLoading } from '@veltra/framework/loading'
import { setAccountProfile } from '@veltra/user-account/actions'
import { createClock } from '@veltra/testing/runEffect'
import { startStore, stateAfter } from '@veltra/testing/startStore'
import { saveSelectedInstitution } from '../depositDraft'
import { setPlaidEUDepositMethod } from '../deposits/actions'
import { plaidEUInstitutionsForUserSelector } from '../linkedAccounts'
import * as actions from './actions'
import { createPlaidEffects } from './effects'
import * as select from './selectors'

const HOUR = 3_600_000
/**
 * Name and id are the same, so a list of names shows which banks were kept and in what order.
 */
const bank = (institution_id: string, ...country_codes: string[]): PlaidInstitution => ({
  institution_id,
  name: institution_id,
  country_codes,
})
/**
 * getApiErrorCode has to recognise this as API_GENERAL_NO_SESSION, or the load would be tried six
 * times instead of once.
 */
const noSession = new ApiError(
  JSON.stringify({ errors: [{ severity: 'E', errorClass: 'General', type: 'No session' }] }),
  401,
)

const setUp = () => {
  const clock = createClock()
  // The fake client reads this at each call, so setPageCount changes the answers still to come,
  // not those already given.
  let pages: number | undefined = 3
  const client = {
    getPlaidInstitutionLogos: vi.fn(async ({ query: { page } }: { query: { page?: number } }) => ({
      data: { result: { institutions: [bank(`page-${page}`)], total_pages: pages } },
    })),
    createPlaidDepositRequest: vi.fn(async ({ payload }: { payload: { amount: string } }) => ({
      data: { result: { deposit: { link_token: `for ${payload.amount}` } } },
    })),
  }
  const { store } = startStore(createPlaidEffects(client as never, clock))
  return {
    ...client,
    clock,
    store,
    setPageCount: (count?: number) => void (pages = count),
    load: () => store.dispatch(actions.loadPlaidInstitutions(1)),
    getAskedPages: () => client.getPlaidInstitutionLogos.mock.calls.map(([{ query }]) => query.page),
    getHeldPages: () => Object.keys(store.getState().plaid.institutions ?? {}),
    isLoading: () => getLoading(store.getState(), actions.loadPlaidInstitutions).running > 0,
  }
}

// The list counts as fresh while now < last + 3_600_000. One millisecond short of the hour the
// second load asks for nothing; one millisecond later the whole list loads again, and page 3 goes
// because page 2 is now the last.
it('loads all pages of the banks once an hour, and forgets those that are gone', async () => {
  const { clock, load, getAskedPages, getHeldPages, setPageCount, isLoading } = setUp()
  load()
  await clock.pass()
  await clock.pass(HOUR - 1)
  load()
  await clock.pass()
  expect(getAskedPages()).toEqual([1, 2, 3])
  expect(getHeldPages()).toEqual(['1', '2', '3'])

  setPageCount(2)
  await clock.pass(1)
  load()
  await clock.pass()
  expect(getHeldPages()).toEqual(['1', '2'])

  // An answer that doesn't tell how many there are ends the list.
  setPageCount(undefined)
  // The total falls back to 0, so page 1 is already the last. The reducer then drops page 2, which
  // was held from the load before.
  await clock.pass(HOUR)
  load()
  await clock.pass()
  expect([getHeldPages(), isLoading()]).toEqual([['1'], false])
})

// The last column counts the calls: the first try and five retries make 6, while an ended session
// stops after 1.
it.each([
  ['a lost connection', new Error('Network Error'), 6],
  ['an ended session', noSession, 1],
])('says at last that the banks didn’t load: %s', async (_why, failure, tries) => {
  const { clock, store, load, getPlaidInstitutionLogos, isLoading } = setUp()
  getPlaidInstitutionLogos.mockRejectedValue(failure)
  load()
  // Five pauses of 2 seconds come to 10, so 20 seconds are enough for all retries to run out.
  for (let second = 0; second < 20; second++) await clock.pass(1000)
  expect(getPlaidInstitutionLogos).toHaveBeenCalledTimes(tries)
  expect(isLoading()).toBe(false)
  const action = actions.loadPlaidInstitutions.type
  expect(select.plaidErrorSelector(store.getState(), { action })).toBeDefined()
})

// The first 1 among the asked pages is the cancelled request, whose answer never reaches the
// state. As no timestamp was set, the next load isn't skipped and starts from page 1.
it('stops with the screen that shows the banks, and begins anew with the next', async () => {
  const { clock, store, load, getAskedPages, getHeldPages, isLoading } = setUp()
  load()
  store.dispatch(actions.cancelLoadPlaidInstitutions())
  await clock.pass()
  expect([getHeldPages(), isLoading()]).toEqual([[], false])
  load()
  await clock.pass()
  expect(getAskedPages()).toEqual([1, 1, 2, 3])
})

// The reset comes before the answer, so the token for 100 must not be stored. The text 'for 50'
// proves that the token held at the end belongs to the second payment.
it('never begins a payment that the user has left', async () => {
  const { clock, store } = setUp()
  const getToken = () => select.plaidLinkTokenSelector(store.getState())
  const prepare = (amount: string) => store.dispatch(actions.loadPlaidLinkToken({ amount } as never))
  prepare('100')
  store.dispatch(actions.resetPlaidLinkToken())
  await clock.pass()
  expect(getToken()).toBeNull()
  prepare('50')
  await clock.pass()
  expect(getToken()).toBe('for 50')
})

// The pages arrive as 2, 1, 3 but are read in the order of their numbers. That gives one, closed,
// abroad, two, three, three; the second three is dropped as a duplicate, closed is blocked and
// abroad is only in FR. Of one, two, three the chosen bank then moves to the front.
it('offers the banks of the user’s country, those first that were chosen last', () => {
  const state = stateAfter(
    setAccountProfile({ country: 'DE' } as never),
    setFeatureFlags({ plaidPaymentInitiationBlockList: { blockList: ['closed'] } }),
    actions.setPlaidInstitutions([bank('two', 'FR', 'DE'), bank('three', 'DE')], 2, true),
    actions.setPlaidInstitutions([bank('one', 'DE'), bank('closed', 'DE'), bank('abroad', 'FR')], 1, false),
    actions.setPlaidInstitutions([bank('three', 'DE')], 3, false),
    saveSelectedInstitution('three'),
  )
  expect(plaidEUInstitutionsForUserSelector(state)?.map(({ name }) => name)).toEqual(['three', 'one', 'two'])
})

// The method is there in every row, so the country's currencies decide: DE has only EUR, GB has
// GBP, and US has only USD. No row asks for USD itself, which would depend on isPlaidUSAvailable
// alone.
it.each([
  ['DE', 'EUR', true],
  ['DE', 'GBP', false],
  ['GB', 'GBP', true],
  ['US', 'EUR', false],
])('offers payments from banks in %s of %s: %s', (country, assetId, isOffered) => {
  const state = stateAfter(
    setAccountProfile({ country } as never),
    setPlaidEUDepositMethod({ name: 'Plaid EU', asset: 'EUR' }),
  )
  const offer = {
    assetId,
    fundingPlaidPaymentInitiationEnabled: true,
    isAssetPlaidSupportedFunction: select.isAssetPlaidSupportedFunctionSelector(state),
    isPlaidUSAvailable: false,
    isPlaidEUAvailable: select.isPlaidEUAvailableSelector(state),
  }
  expect(select.isPlaidDepositAvailable(offer)).toBe(isOffered)
})
