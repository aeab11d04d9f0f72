import { expect, it, vi } from 'vitest'
import { API_FUNDING_OUTCOME_UNKNOWN, ApiErrorCode } from '@veltra/api/errorCodes'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { loadAssetDepositMethods, loadDepositStatuses } from '../deposits/actions'
import { loadWithdrawalMethods } from '../withdrawals/actions'
import { createInteracDeposit, createInteracWithdrawal, resetInteracWithdrawal } from './actions'
import { createInteracEffects } from './effects'
import { interacReducer, type InteracState } from './reducer'
import { interacCreateDepositLoadingSelector, interacDepositOutcomeSelector } from './selectors'

const REQUEST = { asset: 'CAD', amount: '100.5', method: 'Interac E-Transfer' }
const NEW = { ...REQUEST, needsActivation: true }
const KNOWN = { ...REQUEST, needsActivation: false }

const refusal = (type: string) =>
  new ApiError(JSON.stringify({ errors: [{ errorClass: 'Funding', type }] }), 400)

const setUp = () => {
  const calls: string[] = []
  const answer = (name: string) =>
    vi.fn(async (_request: object): Promise<object> => {
      calls.push(name)
      return { data: {} }
    })
  const client = {
    activateDepositRequest: answer('activate'),
    createInteracDepositRequest: answer('deposit'),
    createInteracWithdrawalRequest: answer('withdraw'),
  }
  const clock = createClock()
  const { store, dispatched } = startStore(createInteracEffects(client as never, clock))
  const types = () => dispatched.map(({ type }) => type)
  return { calls, client, clock, store, types }
}

it('sends what was reviewed, and takes any answer for a success', async () => {
  const { client, clock, store, calls } = setUp()
  store.dispatch(createInteracDeposit(KNOWN))
  expect(interacCreateDepositLoadingSelector(store.getState())).toBe(true)
  await clock.pass()
  expect(calls).toEqual(['deposit'])
  expect(client.createInteracDepositRequest.mock.calls[0]?.[0]).toMatchObject({ payload: REQUEST })
  expect(interacDepositOutcomeSelector(store.getState())).toEqual({ status: 'accepted' })
  expect(interacCreateDepositLoadingSelector(store.getState())).toBe(false)
})

it.each([
  ['deposit', createInteracDeposit, loadAssetDepositMethods],
  ['withdraw', createInteracWithdrawal, loadWithdrawalMethods],
] as const)('activates a new method before the first %s', async (name, create, loadMethods) => {
  const { clock, store, calls, types } = setUp()
  store.dispatch(create(NEW))
  await clock.pass()
  expect(calls).toEqual(['activate', name])
  expect(types()).toContain(loadMethods.type)
})

it('asks for no money when the method can’t be activated', async () => {
  const { client, clock, store, calls } = setUp()
  client.activateDepositRequest.mockRejectedValue(new TypeError('offline'))
  store.dispatch(createInteracDeposit(NEW))
  await clock.pass()
  expect(calls).toEqual([])
  expect(interacDepositOutcomeSelector(store.getState())).toMatchObject({ status: 'refused' })
})

it('tells a refusal from an answer that never came, and then looks where the money is', async () => {
  const { client, clock, store, types } = setUp()
  client.createInteracDepositRequest.mockRejectedValueOnce(refusal('Invalid phone number'))
  store.dispatch(createInteracDeposit(KNOWN))
  await clock.pass()
  expect(interacDepositOutcomeSelector(store.getState())).toEqual({
    status: 'refused',
    error: ApiErrorCode.from('API_ERROR.FUNDING.INVALID_PHONE_NUMBER'),
  })
  expect(types()).not.toContain(loadDepositStatuses.type)

  client.createInteracDepositRequest.mockRejectedValue(new TypeError('offline'))
  store.dispatch(createInteracDeposit(KNOWN))
  await clock.pass()
  expect(interacDepositOutcomeSelector(store.getState())).toEqual({
    status: 'unknown',
    error: API_FUNDING_OUTCOME_UNKNOWN,
  })
  expect(types()).toContain(loadDepositStatuses.type)
})

const mockInteracState: InteracState = {
  createDepositResponse: { reference_id: 'D' },
  createWithdrawalResponse: { reference_id: 'W' },
  error: API_FUNDING_OUTCOME_UNKNOWN,
}

it('forgets one way and keeps the other', () => {
  expect(interacReducer(mockInteracState as never, resetInteracWithdrawal())).toMatchObject({
    createDepositResponse: { reference_id: 'D' },
    createWithdrawalResponse: undefined,
    error: undefined,
  })
})
