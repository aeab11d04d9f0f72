import { NavigationContainer } from '@react-navigation/native'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { afterEach, expect, it, vi } from 'vitest'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { createDepositAddress } from '@veltra/api/operations/deposits'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { queryClient } from '@veltra/api/queryClient'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { navigationService } from '@veltra/navigation/navigationService'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { emitTfaComplete } from '@veltra/security/two-factor/tfaEvents'
import { startStore } from '@veltra/testing/startStore'
import { loadTfaChallenge, setTfaChallenge } from '@veltra/user-account/actions'
import * as protection from '@veltra/user-account/tradingProtection'
import type { FundingSDKMethod } from '../methods/types'
import * as actions from '../withdrawals/actions'
import { createWithdrawalEffects } from '../withdrawals/effects'
import { useWithdrawalAction } from '../withdrawals/useWithdrawalAction'
import { useCallbackOnAddressVerified } from './useCallbackOnAddressVerified'
import { useCopyDepositAddress } from './useCopyDepositAddress'
import { useDepositAddressCreation } from './useDepositAddressCreation'
import { useNewWithdrawalAddressAction } from './useNewWithdrawalAddressAction'
import { usePollWithdrawalAddressesForAsset } from './usePollWithdrawalAddressesForAsset'

vi.mock('@veltra/api/operations/deposits', { spy: true })
vi.mock('@veltra/platform/clipboard')
vi.mock('@veltra/user-account/tradingProtection', { spy: true })
afterEach(() => void vi.useRealTimers())

const { Navigator, Screen } = createStackNavigator()

const setUp = (client: object = {}, effects: readonly Effect[] = []) => {
  void i18NextService.initialize('en-US')
  const { store, dispatched } = startStore([...createWithdrawalEffects(client as never), ...effects])
  const session = [setCsrfAuth('token'), setAuthenticated(true)]
  const bitcoin = actions.setWithdrawalMethod('XBT', { name: 'Bitcoin', asset: 'XBT' })
  for (const action of [...session, bitcoin]) store.dispatch(action)
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer>
          <Navigator>
            <Screen name="Funding">{() => children}</Screen>
          </Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>
  )
  const count = ({ type }: { type: string }) => dispatched.filter(action => action.type === type).length
  return { store, wrapper, count }
}

const refuse = (type: string) => async () => {
  throw new ApiError(JSON.stringify({ errors: [{ errorClass: 'Funding', type }] }), 400)
}
const accept = async () => ({ data: { result: true } })

it.each([
  ['taken', accept, 'onSuccess'],
  ['taken, but for a mail', refuse('Verification needed'), 'onConfirmationNeeded'],
  ['refused', refuse('Duplicate withdraw key'), 'onError'],
])(
  'tells how a new address is %s, once and to the screen that has made it',
  async (_how, answer, outcome) => {
    const createWithdrawalAddress = vi.fn(answer)
    const listWithdrawalAddresses = async () => ({ data: { result: [] } })
    const { store, wrapper } = setUp({ createWithdrawalAddress, listWithdrawalAddresses })
    store.dispatch(actions.setNewWithdrawalAddressName('Wallet'))
    store.dispatch(actions.setNewWithdrawalAddressInfo({ address: 'bc1' }))

    const told: string[] = []
    const tell = (name: string) => (addressId: string) => void told.push(`${name} ${addressId}`)
    const render = (place: string) =>
      renderHook(
        () =>
          useNewWithdrawalAddressAction(
            false,
            tell(`${place}onSuccess`),
            tell(`${place}onError`),
            tell(`${place}onConfirmationNeeded`),
          ),
        { wrapper },
      )
    render('below: ')
    const { result } = render('')
    act(() => result.current.createNewAddress())
    act(() => result.current.createNewAddress())
    await waitFor(() => expect(told).toEqual([`${outcome} Wallet`]))
    expect(createWithdrawalAddress).toHaveBeenCalledTimes(1)
    expect(createWithdrawalAddress.mock.calls).toMatchObject([
      [{ payload: { name: 'Wallet', info: { address: 'bc1' }, asset: 'XBT', method: 'Bitcoin' } }],
    ])
  },
)

const WALLET: WithdrawalAddress = { id: 'Wallet', asset: 'XBT', method: 'Bitcoin', info: { address: 'BC1' } }
const ORDER: actions.WithdrawalOrder = {
  asset: 'XBT',
  amount: '0.1',
  name: 'Wallet',
  fee_included: false,
  method: 'Bitcoin',
  destination: WALLET,
}

it.each([
  ['again once it was refused', refuse('Insufficient funds'), ['refused', 'refused']],
  [
    'never again while nobody knows whether it went out',
    () => Promise.reject(new Error('offline')),
    ['unknown'],
  ],
  ['never again after it was accepted', accept, ['accepted']],
])('sends a withdrawal %s', async (_when, createWithdrawal, outcomes) => {
  const listWithdrawalAddresses = async () => ({ data: { result: [WALLET] } })
  const { wrapper, count } = setUp({ createWithdrawal, listWithdrawalAddresses })
  const told: string[] = []
  const onSuccess = () => void told.push('accepted')
  const { result } = renderHook(
    () => useWithdrawalAction({ onSuccess, onError: ({ status }) => void told.push(status) }),
    { wrapper },
  )
  for (const _press of outcomes) {
    const before = told.length
    act(() => result.current(WALLET, ORDER, '0.0001'))
    await waitFor(() => expect(told.length).toBe(before + 1))
  }
  if (outcomes.length === 1) act(() => result.current(WALLET, ORDER, '0.0001'))
  expect(told).toEqual(outcomes)
  expect(count(actions.createWithdrawal)).toBe(outcomes.length)
})

it('looks often for an address that waits for a mail, but never drops a load that is under way', async () => {
  vi.useFakeTimers()
  const waiting = { ...WALLET, needs_verification: true }
  const answers: (() => void)[] = []
  const listWithdrawalAddresses = () =>
    new Promise(resolve => answers.push(() => resolve({ data: { result: [waiting] } })))
  const { store, wrapper } = setUp({ listWithdrawalAddresses })
  store.dispatch(actions.setWithdrawalAddresses({ XBT: [waiting] }))
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

  renderHook(() => usePollWithdrawalAddressesForAsset('XBT', true), { wrapper })
  await pass(7500)
  expect(answers).toHaveLength(1)
  answers[0]?.()
  await pass(1000)
  expect(answers).toHaveLength(2)
  answers[1]?.()
  await pass(4000)
  expect(answers).toHaveLength(2)
  await pass(500)
  expect(answers).toHaveLength(3)
})

it.each([
  ['a new address once it is confirmed', {}, true],
  ['an edited address once it has changed', { isEditing: true, addressText: 'bc1' }, true],
  ['no edited address that is still the old one', { isEditing: true, addressText: 'bc2' }, false],
])('goes on with %s', (_what, wanted, isTold) => {
  const { store, wrapper } = setUp({ listWithdrawalAddresses: () => new Promise(() => {}) })
  const onVerified = vi.fn()
  const address = { ...WALLET, needs_verification: true }
  renderHook(
    () =>
      useCallbackOnAddressVerified(onVerified, { assetId: 'XBT', addressId: 'Wallet', address, ...wanted }),
    { wrapper },
  )
  expect(onVerified).not.toHaveBeenCalled()
  act(() => void store.dispatch(actions.setWithdrawalAddresses({ XBT: [WALLET] })))
  act(() => void store.dispatch(actions.setWithdrawalAddresses({ XBT: [{ ...WALLET }] })))
  expect(onVerified.mock.calls).toEqual(isTold ? [[WALLET]] : [])
})

it('takes an edited bank account for confirmed only once the exchange has listed it anew', () => {
  const { store, wrapper } = setUp({ listWithdrawalAddresses: () => new Promise(() => {}) })
  const home = { id: 'Home', asset: 'EUR', method: 'SEPA', info: { address: '1 Long Street', iban: 'DE1' } }
  const list = (change: object) =>
    act(() => void store.dispatch(actions.setWithdrawalAddresses({ EUR: [{ ...home, ...change }] })))
  list({})
  const onVerified = vi.fn()
  const edited = { assetId: 'EUR', addressId: 'Home', address: home, isEditing: true }
  renderHook(() => useCallbackOnAddressVerified(onVerified, edited), { wrapper })
  // The list may not know of the change yet.
  list({})
  list({ needs_verification: true })
  expect(onVerified).not.toHaveBeenCalled()
  list({ needs_verification: false })
  expect(onVerified).toHaveBeenCalledOnce()
})

const refuseAddress = (type: string) =>
  vi
    .mocked(createDepositAddress)
    .mockReset()
    .mockRejectedValue(
      new VwebRequestError('', {
        response: Response.json({}, { status: 400 }),
        vwebErrors: [{ errorClass: 'Funding', type }],
      }),
    )

const createMethod = (name: string, canGenerateNewAddress = true) =>
  ({ name, flowSpecificInfo: { StandardCryptoDeposit: { canGenerateNewAddress } } }) as FundingSDKMethod

it('marks the address and its tag one at a time, each copy for a second', async () => {
  vi.useFakeTimers()
  const { result } = renderHook(() => useCopyDepositAddress({ address: 'rN7n', tagOrMemo: '42' }))
  const marks = () => [result.current.copiedAddress, result.current.copiedMemoTag]
  await act(async () => result.current.onCopyTagOrMemo())
  await act(async () => result.current.onCopyAddress())
  await act(() => vi.advanceTimersByTimeAsync(600))
  await act(async () => result.current.onCopyAddress())
  await act(() => vi.advanceTimersByTimeAsync(999))
  expect(marks()).toEqual([true, false])
  await act(() => vi.advanceTimersByTimeAsync(1))
  expect(marks()).toEqual([false, false])
})

it('asks for the first address of each method once, and after a failure only when told to', async () => {
  const create = refuseAddress('Too many addresses')
  const { wrapper } = setUp()
  const asked = () => create.mock.calls.map(([{ payload }]) => payload.method)

  type Props = Pick<Parameters<typeof useDepositAddressCreation>[0], 'selectedMethod' | 'selectedAddress'>
  const initialProps: Props = {
    selectedMethod: createMethod('Bitcoin'),
    selectedAddress: { address: 'bc1' },
  }
  const { result, rerender } = renderHook(
    (props: Props) => useDepositAddressCreation({ assetId: 'XBT', autoGenerate: true, ...props }),
    { wrapper, initialProps },
  )
  rerender({ selectedMethod: createMethod('Bitcoin') })
  rerender({ selectedMethod: createMethod('Full', false) })
  expect(asked()).toEqual([])
  rerender({ selectedMethod: createMethod('Bitcoin (new)') })
  await waitFor(() => expect(result.current.hasError).toBe(true))
  rerender({ selectedMethod: createMethod('Bitcoin (new)') })
  expect(asked()).toEqual(['Bitcoin (new)'])
  act(() => result.current.initiateGenerateDepositAddress())
  await waitFor(() => expect(asked()).toHaveLength(2))
})

it('takes the first address as made when its answer was lost, but the list has it', async () => {
  const create = vi.mocked(createDepositAddress).mockRejectedValue(new TypeError('Failed to fetch'))
  create.mockClear()
  const { wrapper } = setUp()
  const creation = { assetId: 'XBT', selectedMethod: createMethod('Bitcoin'), autoGenerate: true }
  const { result, rerender } = renderHook(
    (selectedAddress?: { address: string }) => useDepositAddressCreation({ ...creation, selectedAddress }),
    { wrapper },
  )
  await waitFor(() => expect(result.current.hasError).toBe(true))
  rerender({ address: 'bc1' })
  await waitFor(() => expect(result.current.hasError).toBe(false))
  expect(create).toHaveBeenCalledTimes(1)
})

it('gives a security key something new to sign after each answer', async () => {
  vi.mocked(protection.fundingTfaMethodSelector).mockReturnValue('webauthn')
  vi.mocked(protection.hasFundingTfaForDepositsSelector).mockReturnValue(true)
  const create = refuseAddress('Permission denied')
  const { wrapper, count } = setUp()
  const creation = { assetId: 'XBT', selectedMethod: createMethod('Bitcoin'), autoGenerate: false }
  const { result } = renderHook(() => useDepositAddressCreation(creation), { wrapper })
  for (const tries of [1, 2]) {
    act(() => result.current.goToFundingTfa())
    act(() => emitTfaComplete('signed'))
    await waitFor(() => expect(result.current.hasError).toBe(true))
    expect(create).toHaveBeenCalledTimes(tries)
    expect(count(loadTfaChallenge)).toBe(1 + tries)
  }
})

it('asks for a security key by itself once there is something to sign', async () => {
  vi.mocked(protection.fundingTfaMethodSelector).mockReturnValue('webauthn')
  vi.mocked(protection.hasFundingTfaForDepositsSelector).mockReturnValue(true)
  const navigate = vi.spyOn(navigationService, 'navigate').mockReturnValue()
  const challenge = { challenge: 'sign this' }
  const prepare = createLoadingStateEpic(
    loadTfaChallenge,
    async () => ({ type: 'webauthn', challenge }) as never,
    (answer, { payload }) => setTfaChallenge(payload.tfaId, answer),
  )
  const { wrapper } = setUp({}, [prepare])
  const creation = { assetId: 'XBT', selectedMethod: createMethod('Bitcoin'), autoGenerate: true }
  const known = renderHook(() => useDepositAddressCreation({ ...creation, selectedAddress: {} }), { wrapper })
  expect(known.result.current).toMatchObject({ isGenerating: true, requiresAddressGeneration: false })
  known.unmount()
  renderHook(() => useDepositAddressCreation(creation), { wrapper })
  await waitFor(() => expect(navigate).toHaveBeenCalled())
  expect(navigate.mock.calls).toMatchObject([['FundingTfaInput', { challenge }]])
})
