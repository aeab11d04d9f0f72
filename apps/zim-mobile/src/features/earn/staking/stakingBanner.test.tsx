import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import type { BottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { earnSetAllocations, earnSetListStrategies } from '@veltra/earn/actions'
import { StakingBanner } from '@veltra/earn/stakingBanner/StakingBanner'
import { StakingBannerContextProvider } from '@veltra/earn/stakingBanner/StakingBannerContext'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'

vi.mock('@veltra/market-data/conversion', async load => ({
  ...(await load<object>()),
  useAssetValueConvertPrice: () => 2,
}))

const strategy = (id: string, low: string, high: string) =>
  ({
    id,
    asset: 'XBT',
    can_allocate: true,
    user_min_allocation: '10',
    lock_type: { type: 'instant' },
    yield_source: { type: 'staking' },
    apr_estimate: { low, high },
  }) as EarnStrategy
const ONE = [strategy('A', '2', '4')]
const TWO = [...ONE, strategy('B', '3', '6')]

const buy = (amount: number, { strategies = ONE, held = [] as string[], country = 'PT' } = {}) => {
  const onBannerVisibilityChange = vi.fn()
  // It closes at once.
  const sheet = { leadOn: (next: () => void) => next() } as BottomSheetRef
  const Bought = () => (
    <StakingBannerContextProvider setStakingBanner={() => undefined} bottomSheetRef={{ current: sheet }}>
      <StakingBanner
        orderBase="XBT"
        volumeExecuted={amount}
        onBannerVisibilityChange={onBannerVisibilityChange}
      />
    </StakingBannerContextProvider>
  )
  renderScreen(
    Bought,
    setCsrfAuth('held'),
    setAuthenticated(true),
    setAccountSettings({} as AccountSettings),
    setAccountProfile({ country, tier_bucket: 'intermediate' }),
    setDocuments(null),
    earnSetListStrategies(strategies),
    earnSetAllocations({
      items: held.map(
        native_asset => ({ native_asset, amount_allocated: { total: { native: '5' } } }) as EarnAllocation,
      ),
      converted_asset: 'USD',
    }),
  )
  return onBannerVisibilityChange.mock.lastCall?.[0] as boolean
}

it('makes a big offer to newcomers, a small one to who earns with the asset already, and none of too little', () => {
  expect(buy(5)).toBe(true)
  expect(screen.getByText('2-4% a year')).toBeTruthy()
  expect(buy(5, { held: ['XBT'] })).toBe(false)
  expect(screen.getByText('Stake BTC and earn 2-4%')).toBeTruthy()
  expect(buy(4.9)).toBe(false)
  expect(screen.getAllByText(/2-4%/)).toHaveLength(2)
})

it.each([
  ['the amount', {}, { screen: Routes.StakingInputAmount, strategyId: 'A' }],
  ['the choice of a term', { strategies: TWO }, { screen: Routes.StakingSelectTerm }],
  ['the notice for Australians', { country: 'AU' }, { screen: Routes.StakingAUWarning, strategyId: 'A' }],
])('leads to %s', async (_, offer, { screen: first, ...start }) => {
  buy(5, offer)
  fireEvent.click(screen.getByText('Stake'))
  await waitFor(() =>
    expect(getCurrentRoute()).toMatchObject({
      name: Routes.Staking,
      params: { screen: first, params: { assetId: 'XBT', type: 'staking', amount: '5', ...start } },
    }),
  )
})
