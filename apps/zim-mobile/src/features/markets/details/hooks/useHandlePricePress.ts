import { useCallback } from 'react'
import { useStore } from 'react-redux'
import type { OrderSide } from '@veltra/api/enumerations'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isAccountAwaitedSelector } from '@veltra/authentication/zimAuth'
import { useConstCallback } from '@veltra/design/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { setFuturesOrderFormPrefilled } from '@veltra/futures/orderForm/actions'
import { activeFuturesCreateOrderTradeSideSelector } from '@veltra/futures/orderForm/selectors'
import { isFuturesFTUERestrictedSelector, knownFuturesAccountSelector } from '@veltra/futures/slice/access'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { showTradeTicketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ftueStepSelector } from '@veltra/orders/firstSteps/ftue'
import { isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'
import { setOrderType, setPrice, setTradeType } from '@veltra/order-form/draft/actions'
import { orderTypeSelector } from '@veltra/order-form/draft/selectors'
import { shouldOpenTradeFTUEPanel } from '@veltra/orders/shouldOpenTradeFTUEPanel'
import { getProduct } from '../product'
import { useMarketParams } from './useMarketParams'

const WELCOME = { screen: Routes.Welcome, params: { isAssetPairDetailsScreen: true } }

/** What the user has to do before the first order. */
const findHurdle = (state: RootState, isFutures: boolean) => {
  if (isAccountAwaitedSelector(state)) return Routes.FTUEPanel
  if (!isAuthenticatedSelector(state)) return Routes.Login
  if (shouldOpenTradeFTUEPanel(ftueStepSelector(state), isStarterTierSelector(state))) return Routes.FTUEPanel
  if (!isFutures || knownFuturesAccountSelector(state) !== false) return undefined
  return isFuturesFTUERestrictedSelector(state) ? Routes.FuturesRestrictedPanel : Routes.FuturesFTUE
}

type Market = ReturnType<typeof useMarketParams>

/** What fills a price into the order form. An open form keeps its side, which the user has chosen. */
const prefill = (
  state: RootState,
  price: NumberValue,
  side: OrderSide,
  { baseSymbol, quoteSymbol, instrument }: Market,
) => {
  const isOpen = showTradeTicketSelector(state)
  if (instrument) {
    const openSide = isOpen ? activeFuturesCreateOrderTradeSideSelector(state) : undefined
    const form = { orderType: 'limit', limitPrice: price.toRecord(), side: openSide ?? side } as const
    // Shows the form too.
    return [setFuturesOrderFormPrefilled(instrument, form)]
  }
  const pair = baseSymbol + quoteSymbol
  return [
    ...(orderTypeSelector(state) === 'market' ? [setOrderType(pair, 'limit')] : []),
    setPrice(pair, price),
    ...(isOpen ? [] : [setTradeType(pair, side)]),
    setShowTradeTicket(true),
  ]
}

/**
 * Takes a price from the book or the trades into the order form. The handler stays the same while the market ticks, so
 * it never makes rows draw again.
 */
export const useHandlePricePress = (eventName: string) => {
  const { dispatch, getState } = useStore<RootState>()
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const { navigate } = useNavigation()
  const open = useConstCallback((hurdle: NonNullable<ReturnType<typeof findHurdle>>) =>
    hurdle === Routes.Login ? navigate(hurdle, WELCOME) : navigate(hurdle),
  )
  const handlePricePress = useCallback(
    (price: string | number, isBuy: boolean) => {
      const state = getState()
      const isFutures = !!instrument
      const hurdle = findHurdle(state, isFutures)
      if (hurdle) return open(hurdle)
      trackEvent(eventName, { product: getProduct(isFutures) })
      const market = { baseSymbol, quoteSymbol, instrument }
      const actions = prefill(state, new NumberValue(price), isBuy ? 'buy' : 'sell', market)
      for (const action of actions) dispatch(action)
    },
    [dispatch, getState, open, eventName, baseSymbol, quoteSymbol, instrument],
  )
  return { handlePricePress }
}
