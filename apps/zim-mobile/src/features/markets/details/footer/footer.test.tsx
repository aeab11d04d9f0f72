import { act, fireEvent, screen } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { setFuturesOrderFormActiveInstrument } from '@veltra/futures/orderForm/actions'
import { setHasFuturesAccount } from '@veltra/futures/slice/actions'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { storeBookmarksPairs } from '@veltra/market-data/assetsList/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setOrderFormAssetPairId } from '@veltra/order-form/draft/actions'
import { MARKETS } from '@veltra/orders/testing'
import { setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../../testing'
import { useHandlePricePress } from '../hooks/useHandlePricePress'
import { BuySellButtons } from './BuySellButtons'
import { FuturesFavoriteButton } from './FuturesFavoriteButton'
import { SpotFavoriteButton } from './SpotFavoriteButton'

vi.mock('@veltra/app-shared/tracking/trackEvent')
beforeEach(() => void vi.mocked(trackEvent).mockClear())

const PAIR = { baseSymbol: 'XBT', quoteSymbol: 'USD' }
const FUTURE = { ...PAIR, instrument: 'PF_XBTUSD' }
const BALANCE = { asset: 'USD', balance: '100', has_history: true }
const SIGNED_IN = [
  ...MARKETS,
  setAuthenticated(true),
  setCsrfAuth('token'),
  BalancesActions.store({ USD: BALANCE }, {}),
  setOrderFormAssetPairId('XBTUSD'),
]

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }))
const typesOf = (actions: readonly { type: string }[]) => actions.map(({ type }) => type)

it('shows the order form with the pressed side, and leaves a side alone that is set already', () => {
  const { dispatched } = renderScreen({ screen: BuySellButtons, params: PAIR }, ...SIGNED_IN)
  press('Sell')
  press('Sell')
  const shown = setShowTradeTicket(true).type
  expect(typesOf(dispatched)).toEqual(['ORDER_FORM/SET_TRADE_TYPE', shown, shown])
  expect(trackEvent).toHaveBeenLastCalledWith('Market details - Sell pressed', { product: 'spotMargin' })
})

const PricePress = () => {
  const { handlePricePress } = useHandlePricePress('Prefilled')
  return (
    <>
      <button onClick={() => handlePricePress('0.0000001', false)}>ask</button>
      <button onClick={() => handlePricePress(90_000.5, true)}>bid</button>
    </>
  )
}

it('fills a pressed price into a limit order, whose side stays once the form is open', () => {
  const { store } = renderScreen({ screen: PricePress, params: PAIR }, ...SIGNED_IN)
  const getForm = () => store.getState().spotCreateOrder.orderForms.XBTUSD
  press('ask')
  expect(getForm()).toMatchObject({ tradeType: 'sell', price: { value: '0.0000001' } })
  expect(store.getState().assetPairDetails.showTradeTicket).toBe(true)
  press('bid')
  expect(getForm()).toMatchObject({ tradeType: 'sell', price: { value: '90000.5' } })
})

it('fills a pressed price into the form of the open future', () => {
  const { dispatched } = renderScreen(
    { screen: PricePress, params: FUTURE },
    ...SIGNED_IN,
    setHasFuturesAccount(true),
    setFuturesOrderFormActiveInstrument('PF_XBTUSD'),
  )
  press('bid')
  expect(dispatched).toMatchObject([
    { payload: { form: { orderType: 'limit', side: 'buy', limitPrice: { value: '90000.5' } } } },
  ])
})

const OFFERED = setFeatureFlags({
  futuresEnabled: true,
  futuresTradingCountryRestrictions: [],
  futuresFtueCountryRestrictions: [],
})

it.each([
  ['a guest to the sign-in', [], Routes.Login],
  [
    'who has no futures account to getting one',
    [...SIGNED_IN, OFFERED, setHasFuturesAccount(false)],
    Routes.FuturesFTUE,
  ],
  [
    'who may have none to the reason',
    [...SIGNED_IN, OFFERED, setAccountSettings({ trade_futures: false } as never)],
    Routes.FuturesRestrictedPanel,
  ],
])('leads %s instead, and fills nothing in', (_who, actions, route) => {
  const { dispatched } = renderScreen({ screen: PricePress, params: FUTURE }, ...actions)
  press('bid')
  expect(getCurrentRoute()?.name).toBe(route)
  expect(dispatched).toEqual([])
  expect(trackEvent).not.toHaveBeenCalled()
})

const SPOT = { symbol: 'XBTUSD', type: 'spot' } as const
const FUTURES = { symbol: 'PF_XBTUSD', type: 'futures' } as const

it.each([
  [SpotFavoriteButton, 'BTC USD', SPOT, { pair: 'XBTUSD', product: 'spotMargin' }],
  [FuturesFavoriteButton, 'PF_XBTUSD', FUTURES, { instrument: 'PF_XBTUSD', product: 'futures' }],
])('makes a market a favourite, and takes one out again', (FavoriteButton, name, bookmark, market) => {
  const { store, dispatched } = renderScreen({ screen: FavoriteButton, params: FUTURE })
  press(`Add to favorites ${name}`)
  act(() => void store.dispatch(storeBookmarksPairs([bookmark])))
  press(`Remove from favorites ${name}`)

  const actions = dispatched.filter(({ type }) => type !== storeBookmarksPairs([]).type)
  expect(typesOf(actions)).toEqual([
    expect.stringMatching(/\/ADD_.*BOOKMARK/),
    expect.stringMatching(/\/REMOVE_.*BOOKMARK/),
  ])
  const details = { location: 'Market details', ...market }
  expect(vi.mocked(trackEvent).mock.calls).toEqual([
    ['Pair favorited', details],
    ['Pair unfavorited', details],
  ])
})
