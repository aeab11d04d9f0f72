import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react'
import { View } from 'react-native'
import { beforeEach, expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import type { EarnStrategy, YieldSource } from '@veltra/api/operations/earnRecords'
import * as earnings from '@veltra/api/operations/earnings'
import { queryClient } from '@veltra/api/queryClient'
import { queryOf } from '@veltra/api/queryOf'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { ToastService } from '@veltra/common-components/toast'
import { AutoEarnPromotionState } from '@veltra/earn/autoEarn'
import { AutoEarnBanner } from '@veltra/earn/AutoEarnBanner'
import { changeSession } from '@veltra/framework/session'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { AutoEarnActivateScreen } from './screens/AutoEarnActivateScreen'
import { AutoEarnPausePanel } from './screens/AutoEarnPausePanel'
import { AutoEarnSettingsScreen } from './screens/AutoEarnSettingsScreen'

vi.mock('@veltra/api/operations/earnings', { spy: true })

const strategy = (asset: string, high: string, source: YieldSource) =>
  ({
    id: asset,
    asset,
    lock_type: { type: 'flex' },
    apr_estimate: { low: '1', high },
    yield_source: { type: source },
  }) as EarnStrategy

let sources: YieldSource[] = []
const answer = (result: unknown) => ({ data: { result } }) as never

beforeEach(() => {
  // What one user has set isn't shown to the next.
  changeSession()
  vi.mocked(earnings.listStrategies).mockResolvedValue(
    answer({ items: [strategy('SOL', '6', 'staking'), strategy('USD', '3', 'opt_in_rewards')] }),
  )
  vi.mocked(earnings.getAutoAllocateStatus).mockImplementation(async () =>
    answer({ pending: false, yield_source: sources }),
  )
  vi.mocked(earnings.setAutoAllocate).mockReset()
  vi.mocked(earnings.setAutoAllocate).mockImplementation(async ({ payload }) => {
    sources = [...payload.yield_source]
    return answer(true)
  })
})
const getSent = () =>
  vi.mocked(earnings.setAutoAllocate).mock.calls.map(([{ payload }]) => payload.yield_source)

it('turns on what it invites to, keeps what is on, and moves on when the exchange says so', async () => {
  sources = ['opt_in_rewards']
  const flow = AutoEarnPromotionState.PromoteStaking
  renderScreen(
    { screen: AutoEarnActivateScreen, params: { flow }, name: Routes.AutoEarnActivate },
    setAssets([{ asset: 'SOL', name: 'Solana' } as Asset], 'currency'),
    BalancesActions.store({}, { SOL: { asset: 'SOL', balance: '0', has_history: true } }),
  )
  expect(await screen.findByText('1-6%')).toBeTruthy()
  expect(screen.getByText('What you held before')).toBeTruthy()
  fireEvent.click(screen.getByText('Agree and turn on'))
  await waitFor(() =>
    expect(getCurrentRoute()).toMatchObject({ name: Routes.AutoEarnSuccess, params: { flow } }),
  )
  expect(getSent()).toEqual([['opt_in_rewards', 'staking']])
})

it('says so when nothing that is held can earn', async () => {
  sources = []
  const params = { flow: AutoEarnPromotionState.PromoteAll }
  renderScreen(
    { screen: AutoEarnActivateScreen, params, name: Routes.AutoEarnActivate },
    BalancesActions.store({}, { USDT: { asset: 'USDT', balance: '150', has_history: true } }),
  )
  expect(await screen.findByText('Nothing that you hold now can earn this way.')).toBeTruthy()
})

it('starts each change from what another tab has left, and sends none that holds already', async () => {
  sources = ['staking', 'opt_in_rewards']
  renderScreen({ screen: AutoEarnPausePanel, params: { source: 'staking' } })
  await act(() => queryClient.prefetchQuery(queryOf(earnings.getAutoAllocateStatus)))
  sources = []
  fireEvent.click(screen.getByText('Yes, pause'))
  await waitFor(() => expect(queryClient.isMutating()).toBe(0))
  expect(getSent()).toEqual([])
  expect(sources).toEqual([])
})

it('sends a change once, and calls it a failure only when it was not made', async () => {
  sources = ['staking', 'opt_in_rewards']
  vi.mocked(earnings.setAutoAllocate).mockImplementation(async ({ payload }) => {
    sources = [...payload.yield_source]
    throw new Error('The answer got lost')
  })
  renderScreen({ screen: AutoEarnPausePanel, params: { source: 'staking' } })
  const button = screen.getByText('Yes, pause')
  fireEvent.click(button)
  fireEvent.click(button)
  await waitFor(() => expect(queryClient.isMutating()).toBe(0))
  expect(getSent()).toEqual([['opt_in_rewards']])
  expect(screen.queryByText('Auto earn wasn’t changed')).toBeNull()
})

it.each([
  [429, /^Wait a few minutes/],
  [403, /^Check which rewards/],
])('says why a change was refused: %s', async (status, text) => {
  const show = vi.spyOn(ToastService, 'show').mockReturnValue()
  sources = ['staking']
  vi.mocked(earnings.setAutoAllocate).mockRejectedValue(new ApiError('', status))
  renderScreen({ screen: AutoEarnPausePanel, params: { source: 'staking' } })
  fireEvent.click(screen.getByText('Yes, pause'))
  await waitFor(() =>
    expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ text: expect.stringMatching(text) })),
  )
  show.mockRestore()
})

it('keeps the place of its invitation until it is known whether there is one', async () => {
  const Page = () => (
    <View testID="page">
      <AutoEarnBanner isDismissible={false} />
    </View>
  )
  const open = (active: YieldSource[]) => {
    queryClient.clear()
    sources = active
    renderScreen(Page, setFeatureFlags({ autoEarnEnabled: true }))
    return () => screen.getByTestId('page').childElementCount
  }
  const countWithout = open(['staking', 'opt_in_rewards'])
  expect(countWithout()).toBe(1)
  await waitFor(() => expect(countWithout()).toBe(0))
  cleanup()
  // Who earns already sees no empty place.
  expect(open(['staking', 'opt_in_rewards'])()).toBe(0)
  cleanup()
  open([])
  expect(await screen.findByText(/Earn up to/)).toBeTruthy()
})

it('lets nobody switch before it is known what is on', async () => {
  vi.mocked(earnings.getAutoAllocateStatus).mockRejectedValue(new Error('Busy'))
  queryClient.setDefaultOptions({ queries: { retry: false } })
  renderScreen(AutoEarnSettingsScreen)
  fireEvent.click(await screen.findByText('Try again'))
  expect(screen.queryByRole('switch')).toBeNull()
  vi.mocked(earnings.getAutoAllocateStatus).mockResolvedValue(
    answer({ pending: false, yield_source: ['staking'] }),
  )
  fireEvent.click(await screen.findByText('Try again'))
  expect(await screen.findAllByRole('switch')).toHaveLength(2)
})
