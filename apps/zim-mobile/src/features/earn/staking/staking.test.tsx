import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { API_GENERAL_BAD_REQUEST, API_GENERAL_USER_LOCKED } from '@veltra/api/errorCodes'
import * as lostMoney from '@veltra/api/lostMoney'
import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import type { Asset } from '@veltra/api/operations/marketRecords'
import {
  saveRegulatoryItemAcknowledgement,
  setDidSeeWhatIsStaking,
} from '@veltra/app-shared/appState/actions'
import * as earn from '@veltra/earn/actions'
import type { StakingFlowParams } from '@veltra/earn/routes'
import type { Action } from '@veltra/framework/createAction'
import { addLoadingAction, markLoadingFailed, removeLoadingAction } from '@veltra/framework/loading'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { getDocuments, loadDocuments } from '@veltra/onboarding/state/verificationActions'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen, setUpApp } from '../../../testing'
import { useGetInitialRouteName } from './hooks/useGetInitialRouteName'
import { StakingAUWarning } from './screens/StakingAUWarning'
import { StakingConfirmation } from './screens/StakingConfirmation'
import { StakingError } from './screens/StakingError'
import { StakingInputAmount } from './screens/StakingInputAmount'
import { StakingSelectCurrency } from './screens/StakingSelectCurrency'
import { UnstakingInputAmount } from './screens/UnstakingInputAmount'

vi.mock('@veltra/api/lostMoney', { spy: true })
const { price } = vi.hoisted(() => ({ price: { usd: 2 as number | null } }))
vi.mock('@veltra/market-data/conversion', async load => ({
  ...(await load<object>()),
  useAssetValueConvertPrice: () => price.usd,
}))
// The swipe measures its way, and nothing has a size here.
vi.mock('@veltra/design/swipe-to-confirm', () => ({
  SwipeToConfirm: ({ text, disabled, onComplete }: Record<'text' | 'disabled' | 'onComplete', never>) => (
    <button disabled={disabled} onClick={onComplete}>
      {text}
    </button>
  ),
}))

const STRATEGY: EarnStrategy = {
  id: 'A',
  asset: 'DOT',
  lock_type: { type: 'instant', payout_frequency: 604_800 },
  apr_estimate: { low: '4', high: '7' },
  yield_source: { type: 'staking' },
  can_allocate: true,
  can_deallocate: true,
  user_min_allocation: '10',
  auto_compound: { type: 'disabled' },
  reward_asset: { type: 'base' },
}
const BONDED: EarnStrategy = {
  ...STRATEGY,
  id: 'B',
  lock_type: { type: 'bonded', unbonding_period: 129_600 },
}

const allocation = (total: string, more: object = {}) =>
  ({
    strategy_id: 'A',
    native_asset: 'DOT',
    amount_allocated: { total: { native: total, converted: total }, ...more },
  }) as EarnAllocation

const know = ({
  balance = '100',
  strategies = [STRATEGY],
  allocations = [] as EarnAllocation[],
} = {}): readonly Action[] => [
  setAssets([{ asset: 'DOT', virtual: true, decimals: 6, funding_decimals: 4 } as Asset], 'currency'),
  BalancesActions.store({}, { DOT: { asset: 'DOT', balance, has_history: true } }),
  earn.earnSetListStrategies(strategies),
  earn.earnSetAllocations({ items: allocations, converted_asset: 'USD' }),
]

const AUSTRALIAN = [setAccountProfile({ country: 'AU' })]
const NEWCOMER = [BalancesActions.store({}, {})]

it.each<[string, Routes, StakingFlowParams, (readonly Action[])?]>([
  ['named by the caller', Routes.StakingError, { initialRouteName: Routes.StakingError, strategyId: 'A' }],
  ['the amount to take out', Routes.UnstakingInputAmount, { type: 'unstaking', strategyId: 'A' }, NEWCOMER],
  ['the introduction for who has no crypto', Routes.WhatIsStaking, { strategyId: 'A' }, NEWCOMER],
  [
    'the strategy for who knows the introduction',
    Routes.StakingInputAmount,
    { strategyId: 'A' },
    [...NEWCOMER, setDidSeeWhatIsStaking()],
  ],
  ['the Australian notice', Routes.StakingAUWarning, { type: 'staking', strategyId: 'A' }, AUSTRALIAN],
  ['no notice for who does not stake', Routes.StakingInputAmount, { strategyId: 'A' }, AUSTRALIAN],
  ['the terms', Routes.StakingSelectTerm, { type: 'staking', assetId: 'DOT', hasMultipleTerms: true }],
  ['no terms without an asset', Routes.StakingSelectCurrency, { type: 'staking', hasMultipleTerms: true }],
  ['the warning of a bonded strategy', Routes.StakingBondedWarning, { strategyId: 'B' }],
  ['the assets when the strategy is unknown', Routes.StakingSelectCurrency, { strategyId: 'C' }],
])('opens on %s', (_, route, params, more = []) => {
  const { wrapper } = setUpApp(...know({ strategies: [STRATEGY, BONDED] }), ...more)
  const { result } = renderHook(useGetInitialRouteName, { wrapper })
  expect(result.current(params)).toBe(route)
})

it('offers another try while nobody can tell whether the user may stake', async () => {
  const failed = markLoadingFailed(getDocuments.type)
  const { dispatched } = renderScreen(StakingSelectCurrency, ...know(), setAccountProfile({}), failed)
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }))
  expect(dispatched).toContainEqual(loadDocuments())
})

const type = (amount: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value: amount } })
const canReview = () => screen.getByText('Review').closest('button')?.getAttribute('aria-disabled') !== 'true'

it('takes amounts between the least and what is there, and leaves out what cannot be moved', async () => {
  renderScreen({ screen: StakingInputAmount, params: { strategyId: 'A' } }, ...know({ balance: '8.234567' }))
  fireEvent.click(screen.getByText('Max'))
  expect(screen.getByRole('textbox')).toHaveProperty('value', '8.2345')
  for (const [amount, error] of [
    ['8.2346', /^The most/],
    ['4.99', /^The least you can enter is 5/],
    ['5.00001', /decimals$/],
  ] as const) {
    type(amount)
    expect(screen.getByText(error)).toBeTruthy()
  }
  type('5.')
  expect(canReview()).toBe(true)
  fireEvent.click(screen.getByText('Review'))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.StakingConfirmation,
    params: { strategyId: 'A', amount: '5' },
  })
})

it.each([
  ['what neither bonds nor leaves', { total: '10', usd: 5, amount: '5', error: undefined }],
  ['no more than that', { total: '10', usd: 5, amount: '5.1', error: /^Still bonding: 2 / }],
  [
    'no less than an amount that can be typed',
    { total: '10', usd: 3, amount: '3.3333', error: /^The least you can enter is 3\.3334 / },
  ],
  [
    'all of what is less than the least',
    { total: '8', usd: 2, amount: '2', error: /^The amount has to be 3/ },
  ],
  ['any amount while there is no price', { total: '10', usd: null, amount: '0.1', error: undefined }],
])('lets the user take out %s', (_, { total, usd, amount, error }) => {
  price.usd = usd
  const moving = { bonding: { native: '2' }, unbonding: { native: '3' } }
  renderScreen(
    { screen: UnstakingInputAmount, params: { strategyId: 'A' } },
    ...know({ allocations: [allocation(total, moving)] }),
  )
  expect(screen.getByText(/^Still bonding: 2 /)).toBeTruthy()
  type(amount)
  expect(error ? !!screen.getByText(error) : screen.queryByText(/^The /) === null).toBe(true)
})

it('says why nothing can be taken out yet', () => {
  renderScreen(
    { screen: UnstakingInputAmount, params: { strategyId: 'A' } },
    ...know({ allocations: [allocation('10', { bonding: { native: '7' }, unbonding: { native: '3' } })] }),
  )
  type('1')
  expect(screen.getByText(/^Still bonding: 7 /)).toBeTruthy()
})

const confirm = (...before: Action[]) => {
  const app = renderScreen(
    { screen: StakingConfirmation, params: { strategyId: 'A', amount: '5' } },
    ...know(),
    ...before,
  )
  return {
    ...app,
    tell: (...actions: Action[]) => act(() => actions.forEach(app.store.dispatch)),
    swipe: () => fireEvent.click(screen.getByText('Swipe to confirm')),
  }
}
const ACCEPTED = [earn.earnSetAllocateStrategyResult(true), earn.earnSetAllocateStrategyStatusPending(false)]

it('takes only the answer to its own swipe for the outcome', async () => {
  const { dispatched, tell, swipe } = confirm(addLoadingAction(earn.earnAllocateStrategy.type))
  swipe()
  tell(...ACCEPTED, earn.earnSetError(earn.earnPollAllocateStrategyStatus.type, 'Lost'))
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
  expect(dispatched).not.toContainEqual(earn.earnAllocateStrategy('A', { amount: '5' }))

  tell(
    removeLoadingAction(earn.earnAllocateStrategy.type),
    earn.earnSetAllocateStrategyResult(),
    earn.earnSetAllocateStrategyStatusPending(),
    earn.earnSetError(earn.earnPollAllocateStrategyStatus.type, null),
  )
  swipe()
  expect(dispatched).toContainEqual(earn.earnAllocateStrategy('A', { amount: '5' }))
  tell(earn.earnSetAllocateStrategyResult(true))
  expect(dispatched).toContainEqual(earn.earnPollAllocateStrategyStatus('A'))
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
  tell(earn.earnSetAllocateStrategyStatusPending(false))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.StakingSuccess,
    params: { strategyId: 'A', amount: '5', type: 'staking' },
  })
})

it('asks before a stake goes out while nobody knows what became of the last one', async () => {
  const { dispatched, swipe } = confirm()
  const stake = earn.earnAllocateStrategy('A', { amount: '5' })
  vi.spyOn(lostMoney, 'isOnItsWay').mockReturnValue(true)
  const ask = vi.spyOn(lostMoney, 'askToRepeat').mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  swipe()
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(1))
  await act(async () => {})
  expect(dispatched).not.toContainEqual(stake)
  swipe()
  await waitFor(() => expect(dispatched).toContainEqual(stake))
  vi.mocked(lostMoney.isOnItsWay).mockRestore()
})

const SENDING = addLoadingAction(earn.earnAllocateStrategy.type)
const REFUSED = [
  earn.earnSetAllocateStrategyResult(false),
  removeLoadingAction(earn.earnAllocateStrategy.type),
]

it.each<[string, readonly Action[], boolean]>([
  ['a refused stake', [earn.earnSetError(earn.earnAllocateStrategy.type, 'No funds')], true],
  ['a stake that is refused without a reason', REFUSED, true],
  [
    'an accepted stake that cannot be followed',
    [earn.earnSetError(earn.earnPollAllocateStrategyStatus.type, 'Lost')],
    false,
  ],
])('says of %s whether it has failed', async (_, answer, isRefused) => {
  const { tell, swipe } = confirm()
  swipe()
  tell(SENDING)
  tell(...answer)
  expect(getCurrentRoute()).toMatchObject({ name: Routes.StakingError, params: { isRefused } })
})

it('says that a stake has failed once the user sees its review again', async () => {
  const { tell, swipe } = confirm()
  swipe()
  tell(SENDING)
  act(() => navigationService.navigate(Routes.NotOwnedAssetPanel, { assetId: 'DOT' }))
  tell(
    earn.earnSetError(earn.earnAllocateStrategy.type, 'No funds'),
    removeLoadingAction(earn.earnAllocateStrategy.type),
  )
  expect(getCurrentRoute()?.name).toBe(Routes.NotOwnedAssetPanel)
  act(() => navigationService.goBack())
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.StakingError))
})

it.each([
  [API_GENERAL_USER_LOCKED, /^Your account is locked/],
  [API_GENERAL_BAD_REQUEST, /^Something went wrong/],
])('says why nothing was staked: %o', (code, text) => {
  const { tell, swipe } = confirm()
  swipe()
  tell(earn.earnSetError(earn.earnAllocateStrategy.type, { code, message: '' }))
  const { params } = getCurrentRoute() ?? {}
  renderScreen({ screen: StakingError, params })
  expect(screen.getByText(text)).toBeTruthy()
})

it('lets Australians go on once they have accepted the notice', async () => {
  const { dispatched } = renderScreen(
    { screen: StakingAUWarning, params: { type: 'staking', assetId: 'DOT' } },
    ...know({ strategies: [BONDED] }),
    ...AUSTRALIAN,
  )
  fireEvent.click(screen.getByText('I understand'))
  await waitFor(() =>
    expect(getCurrentRoute()).toMatchObject({
      name: Routes.StakingBondedWarning,
      params: { strategyId: 'B', assetId: 'DOT' },
    }),
  )
  expect(dispatched).toContainEqual(saveRegulatoryItemAcknowledgement('au-stake'))
})
