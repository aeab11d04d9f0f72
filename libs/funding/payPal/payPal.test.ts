import { beforeEach, expect, it, vi } from 'vitest'
import { API_CONNECTION_ERROR, API_FUNDING_OUTCOME_UNKNOWN } from '@veltra/api/errorCodes'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import { trackingService } from '@veltra/app-shared/tracking'
import { changeSession } from '@veltra/framework/session'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { loadAssetDepositMethods, setPayPalDepositMethod } from '../deposits/actions'
import * as actions from './actions'
import { createPayPalEffects } from './effects'
import { getAmountAfterFees, getFeeFromAmount } from './fees'
import { PayPalServiceError } from './PayPalServiceError'
import * as select from './selectors'

it.each([
  [33.33, { type: 'percentage', amount: 2.9 }, 0.97, 32.36],
  [100, { type: 'percentage', amount: 1.1 }, 1.1, 98.9],
  [10, { type: 'fixedAndPercentage', amountPercentage: 1.5, amountFixed: 0.5 }, 0.65, 9.35],
  [0, { type: 'fixedAndPercentage', amountPercentage: 1.5, amountFixed: 0.5 }, 0.5, -0.5],
  [70, { type: 'fixed', amount: 0.3 }, 0.3, 69.7],
  [70, { type: 'zeroOrUndefined' }, 0, 70],
] as const)('takes of %s at %o a fee of %s, to the cent', (amount, fee, cost, rest) => {
  expect([getFeeFromAmount(amount, fee), getAmountAfterFees(amount, fee)]).toEqual([cost, rest])
})

const DOLLARS = { asset: 'USD', method: 'PayPal' } as const
const ACCOUNT = { account_id: 'A1', name: 'm***@example.com', status: 'active' }
const DEPOSIT = { ...DOLLARS, account_id: 'A1', amount: '10.5', otp: null }

const describeMethod = (more: Partial<DepositMethod> = {}): DepositMethod => ({
  name: 'PayPal',
  asset: 'USD',
  information: [{ miscellaneous: { accounts: [ACCOUNT], deposit_limit: { max_per_deposit: 1000 } } }],
  ...more,
})

const track = vi.spyOn(trackingService, 'trackEvent').mockResolvedValue()
beforeEach(() => track.mockClear())

const refusal = new ApiError(
  JSON.stringify({ errors: [{ severity: 'E', errorClass: 'Funding', type: 'PayPal-E0017' }] }),
  400,
)

const setUp = () => {
  let tokens = 0
  const client = {
    directFundingInitializeAccount: vi.fn(async () => ({
      data: { result: { payload: { client_token: `token ${++tokens}`, risk_correlation_id: null } } },
    })),
    directFundingConfirmAccount: vi.fn(async (_request: object) => ({
      data: { result: { payload: { accounts: [ACCOUNT] } } },
    })),
    directFundingDeleteAccount: vi.fn(async () => ({ data: {} })),
    directFundingCreateDepositRequest: vi.fn(async (_request: object) => ({ data: { result: {} } })),
    getDepositMethods: vi.fn(async () => ({ data: { result: [describeMethod()] } })),
  }
  const windows: { approve: (nonce: string) => void; fail: (error: Error) => void }[] = []
  const service = {
    collectPayPalDeviceData: vi.fn(async ({ clientToken }: { clientToken: string }) => `of ${clientToken}`),
    tokenizePayPalAccount: vi.fn(
      (_client: { clientToken: string }) =>
        new Promise<string>((approve, fail) => void windows.push({ approve, fail })),
    ),
  }
  const clock = createClock()
  const { store, dispatched } = startStore(
    createPayPalEffects({ client: client as never, service, scheduler: clock }),
  )
  const send = async (action: Parameters<typeof store.dispatch>[0]) => {
    store.dispatch(action)
    await clock.pass()
  }
  const payPal = () => store.getState().payPal
  return { client, service, windows, clock, store, dispatched, send, payPal }
}

it('links the account that the user approves in the window that was opened last', async () => {
  const { client, service, windows, clock, send, payPal } = setUp()
  await send(actions.linkPayPalAccount(DOLLARS))
  await send(actions.linkPayPalAccount(DOLLARS))
  windows[0]?.approve('late')
  windows[1]?.approve('nonce')
  await clock.pass()
  expect(service.tokenizePayPalAccount).toHaveBeenLastCalledWith({ clientToken: 'token 2' })
  expect(client.directFundingConfirmAccount.mock.calls).toEqual([
    [{ payload: { ...DOLLARS, payload: { data: { device_data: 'of token 2', nonce_token: 'nonce' } } } }],
  ])
  expect(payPal()).toMatchObject({
    accounts: [ACCOUNT],
    limits: { account_limits: { concurrent: { used: 1 } } },
  })
})

it('links nothing to somebody who has signed in meanwhile', async () => {
  const { client, windows, clock, send, payPal } = setUp()
  await send(actions.linkPayPalAccount(DOLLARS))
  changeSession()
  windows[0]?.approve('nonce')
  await clock.pass()
  expect(client.directFundingConfirmAccount).not.toHaveBeenCalled()
  expect(payPal()).toEqual({})
})

it('takes no other token for one that didn’t come', async () => {
  const { client, service, send, payPal } = setUp()
  client.directFundingInitializeAccount.mockRejectedValueOnce(new TypeError('offline'))
  await send(actions.linkPayPalAccount(DOLLARS))
  expect(payPal().failure).toEqual({ of: 'link', error: API_CONNECTION_ERROR })
  await send(actions.initializePayPalAccount(DOLLARS))
  expect(service.tokenizePayPalAccount).not.toHaveBeenCalled()
})

it('goes on without what PayPal knows the device by, and tells of it once', async () => {
  const { client, service, windows, clock, send } = setUp()
  service.collectPayPalDeviceData.mockRejectedValue(new Error('broken'))
  await send(actions.linkPayPalAccount(DOLLARS))
  windows[0]?.approve('nonce')
  await clock.pass()
  const data = { device_data: '', nonce_token: 'nonce' }
  expect(client.directFundingConfirmAccount).toHaveBeenCalledWith({
    payload: { ...DOLLARS, payload: { data } },
  })
  expect(track.mock.calls.map(([name]) => name)).toEqual(['PayPal Device Data Collection Failed'])
})

it('tells a user who has left PayPal from a failure', async () => {
  const { windows, clock, send, payPal } = setUp()
  for (const [index, message] of ['cancelled', 'broken'].entries()) {
    await send(actions.linkPayPalAccount(DOLLARS))
    windows[index]?.fail(new Error(message))
    await clock.pass()
    const error = payPal().failure?.error as PayPalServiceError
    expect([error.isCancelled, String(error)]).toEqual([
      message === 'cancelled',
      `PayPal SDK error. Error: ${message}`,
    ])
  }
})

it('sends a deposit once, with the device data of its own currency', async () => {
  const { client, send, store } = setUp()
  await send(actions.initializePayPalAccount({ ...DOLLARS, asset: 'EUR' }))
  store.dispatch(actions.confirmPayPalDeposit(DEPOSIT))
  await send(actions.confirmPayPalDeposit(DEPOSIT))
  await send(actions.initializePayPalAccount(DOLLARS))
  // Methods that load anew take nothing away that the deposit needs.
  await send(setPayPalDepositMethod(describeMethod()))
  await send(actions.confirmPayPalDeposit(DEPOSIT))
  const sent = client.directFundingCreateDepositRequest.mock.calls.map(([request]) => request)
  expect(sent).toEqual([
    expect.objectContaining({ payload: { ...DEPOSIT, payload: { device_data: '' } } }),
    expect.objectContaining({ payload: { ...DEPOSIT, payload: { device_data: 'of token 2' } } }),
  ])
  expect(select.payPalDepositOutcomeSelector(store.getState())).toEqual({ status: 'accepted' })
})

it.each([
  ['refused', refusal, 'API_ERROR.FUNDING.PAYPAL-E0017', false],
  ['unknown', new TypeError('offline'), API_FUNDING_OUTCOME_UNKNOWN.value, true],
])('calls a deposit %s that has failed by %s', async (status, error, value, isReadAnew) => {
  const { client, send, payPal, dispatched } = setUp()
  client.directFundingCreateDepositRequest.mockRejectedValueOnce(error)
  await send(actions.confirmPayPalDeposit(DEPOSIT))
  expect(payPal().depositOutcome).toMatchObject({ status, error: { value } })
  expect(dispatched.some(({ type }) => type === loadAssetDepositMethods.type)).toBe(isReadAnew)
})

it('forgets an account that was removed, and keeps one that wasn’t', async () => {
  const { client, send, store, payPal } = setUp()
  const accounts = () => select.activePayPalAccountsSelector(store.getState())
  await send(setPayPalDepositMethod(describeMethod()))
  client.directFundingDeleteAccount.mockRejectedValueOnce(refusal)
  await send(actions.deletePayPalAccount({ body: DOLLARS, account_id: 'A1' }))
  expect([accounts(), payPal().failure?.of]).toEqual([[ACCOUNT], 'removal'])
  await send(actions.deletePayPalAccount({ body: DOLLARS, account_id: 'A1' }))
  expect(accounts()).toEqual([])
})

it('believes the accounts, not a lost answer, once they must be up to date', async () => {
  const { client, windows, clock, send, store, payPal } = setUp()
  const lost = new TypeError('offline')
  const empty = describeMethod({ information: [{ miscellaneous: { accounts: [] } }] })
  const settle = async () => {
    for (let second = 0; second < 6; second++) await clock.pass(1000)
  }
  client.getDepositMethods.mockResolvedValueOnce({ data: { result: [empty] } })
  client.directFundingConfirmAccount.mockRejectedValueOnce(lost)
  await send(actions.linkPayPalAccount(DOLLARS))
  windows[0]?.approve('nonce')
  await settle()
  expect([payPal().accounts, payPal().failure]).toEqual([[ACCOUNT], undefined])

  const remove = async () => {
    client.directFundingDeleteAccount.mockRejectedValueOnce(lost)
    await send(actions.deletePayPalAccount({ body: DOLLARS, account_id: 'A1' }))
    await settle()
    return [select.activePayPalAccountsSelector(store.getState()), payPal().failure?.of]
  }
  expect(await remove()).toEqual([[ACCOUNT], 'removal'])
  client.getDepositMethods.mockResolvedValueOnce({ data: { result: [empty] } })
  expect((await remove())[0]).toEqual([])
})

it('takes the limits of one currency for no other', () => {
  const { store, payPal } = setUp()
  store.dispatch(setPayPalDepositMethod(describeMethod()))
  store.dispatch(setPayPalDepositMethod(describeMethod({ information: [] })))
  expect(payPal().limits).toBeDefined()
  store.dispatch(setPayPalDepositMethod(describeMethod({ asset: 'EUR', information: [] })))
  expect(payPal().limits).toBeUndefined()
})

it.each([
  [
    { fee: '0', fee_percentage: '1.5' },
    { type: 'percentage', amount: 1.5 },
  ],
  [
    { fee: '0.25', fee_percentage: '0' },
    { type: 'fixed', amount: 0.25 },
  ],
  [
    { fee: '0.25', fee_percentage: '2' },
    { type: 'fixedAndPercentage', amountFixed: 0.25, amountPercentage: 2 },
  ],
  [{}, { type: 'zeroOrUndefined' }],
])('reads the fee of %o', (method, fee) => {
  const { store } = setUp()
  store.dispatch(setPayPalDepositMethod(describeMethod(method)))
  expect(select.payPalFeeSelector(store.getState())).toEqual(fee)
  expect(['USD', 'EUR'].map(select.isAssetPayPalSupportedSelector(store.getState()))).toEqual([true, false])
})
