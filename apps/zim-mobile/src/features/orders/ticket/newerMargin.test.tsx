import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getSpotMarginTradingStats } from '@veltra/api/operations/margin'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { marginSetUserFlags } from '@veltra/margin/account/actions'
import { storeBundledPositions } from '@veltra/margin/positions/actions'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { openSideForm, setOrderFormState, storeAssetPairId } from '@veltra/order-form/draft/actions'
import { currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../testing'
import { BalanceOrMarginV2 } from './balance/BalanceOrMarginV2'
import { Header } from './header/Header'
import { MoreOptions } from './options/MoreOptions'

vi.mock('@veltra/api/operations/margin', { spy: true })

const FORM: readonly Action[] = [
  ...MARKETS,
  setFeatureFlags({ isSMv2Enabled: true }),
  marginSetUserFlags({ smv2_enabled: true, margin_enabled: false }),
  storeAssetPairId('XBTUSD'),
]

it.each<[left: number | null, order: string, actions: readonly Action[]]>([
  [null, 'a new order', []],
  [5, 'an order that closes a position', [openSideForm('XBTUSD', 'closing')]],
  [5, 'a change of an open order', [openSideForm('XBTUSD', 'edit')]],
])('leaves a leverage of %s to %s of who has turned margin off', async (left, _order, actions) => {
  const { store } = renderScreen(
    {
      screen: () => <MoreOptions scrollToEnd={() => undefined} />,
      params: { baseSymbol: 'XBT', quoteSymbol: 'USD' },
    },
    ...FORM,
    ...actions,
    setOrderFormState('XBTUSD', { leverage: 5 }),
  )
  await screen.findByText('Estimated fee')
  expect(currentOrderFormSelector(store.getState()).leverage).toBe(left)
})

it('offers no settling where it could not be chosen', async () => {
  const position = storeBundledPositions({ XBTUSD: { type: 'buy', volume: '3' } as OpenPosition })
  renderScreen(Header, ...FORM, setOrderFormState('XBTUSD', { orderType: 'market' }), position)
  fireEvent.click(await screen.findByRole('button', { name: 'Market' }))
  await screen.findByText('Trailing stop')
  expect(screen.queryByText(/Settle/)).toBeNull()
})

it('shows no balance of the market that was open before', async () => {
  vi.mocked(getSpotMarginTradingStats).mockImplementation(({ query }) =>
    query.market === 'BTC/USD'
      ? (Promise.resolve({
          data: { result: { cash_trading_power_quote: '7', cash_balance_quote: '7' } },
        }) as never)
      : new Promise(() => undefined),
  )
  const { store } = renderScreen(() => <BalanceOrMarginV2 base="SHIB" quote="USD" />, ...FORM)
  await screen.findByText(/7\.00/)
  act(() => void store.dispatch(storeAssetPairId('SHIBUSD')))
  expect(screen.queryByText(/7\.00/)).toBeNull()
})
