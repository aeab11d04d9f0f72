import { useEffect, useMemo, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useIsTickerLive, useSubscribeTickerList, useTicker } from '@veltra/market-data/tickers/hooks'
import { tickersService } from '@veltra/market-data/tickers/service'
import type { TickerField } from '@veltra/market-data/tickers/streams'
import type { TickerList } from '@veltra/market-data/tickers/tickerList'
import type { AlertMarket } from '@veltra/notifications/priceAlerts/actions'
import { setAlertForm } from '@veltra/notifications/priceAlerts/formActions'
import {
  panelCurrentPriceSelector,
  panelPredicateSelector,
} from '@veltra/notifications/priceAlerts/formSelectors'
import { getMarketKey } from '@veltra/notifications/priceAlerts/getMarketKey'
import { alertPriceDecimalsSelector } from '@veltra/notifications/priceAlerts/priceDecimals'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { awaitPrice, movePrice, type PriceStep } from '../movePrice'

const ASK: readonly TickerField[] = ['ask']

/** Never fewer than there were for the same market, or a digit that was deleted could not be typed again. */
const useDecimals = (market: AlertMarket, price: string | number) => {
  const needed = useParameterizedSelector(alertPriceDecimalsSelector, { ...market, price })
  const key = getMarketKey(market)
  const [known, setKnown] = useState({ key, decimals: needed })
  const decimals = known.key === key ? Math.max(known.decimals, needed) : needed
  if (known.key !== key || known.decimals !== decimals) setKnown({ key, decimals })
  return decimals
}

/** The price of the form. A new alert begins with what the market asks for, unless the user is faster. */
export const useAlertPrice = (market: AlertMarket, isAwaitedAtFirst: boolean) => {
  const { base, quote, instrument } = market
  const dispatch = useDispatch()
  const price = useSelector(panelCurrentPriceSelector)
  const predicate = useSelector(panelPredicateSelector)
  /** What the form's price is to the user, as long as the form keeps it. */
  const [mark, setMark] = useState({ price, isAwaited: isAwaitedAtFirst, isEmptied: false })
  const isAwaited = mark.price === price && mark.isAwaited
  const isEmptied = mark.price === price && mark.isEmptied

  const tickerList = useMemo(
    (): TickerList => [instrument ? [instrument] : [base, quote]],
    [base, quote, instrument],
  )
  // One kept from earlier could be met at once.
  const isLive = useIsTickerLive({ tickerList, enabled: isAwaited })
  const ticker = useTicker(base, quote, { instrument, subscribeTo: ASK, enabled: isAwaited && isLive })
  const ask = isLive ? ticker?.ask : undefined
  const decimals = useDecimals(market, isAwaited ? (ask ?? '') : price.toString())
  const setPrice = (next: NumberValue) => dispatch(setAlertForm({ price: next }))

  const takeAsk = useEffectEvent(() => {
    if (isAwaited && ask) setPrice(new NumberValue(ask, decimals))
  })
  useEffect(() => takeAsk(), [ask])

  // Steps are a part of the pair's price, also for a future.
  const pair = useMemo((): TickerList => [[base, quote]], [base, quote])
  useSubscribeTickerList({ tickerList: pair, enabled: true })
  const choose = (next: NumberValue) => {
    const last = tickersService.getTicker(base, quote, instrument)?.price
    dispatch(setAlertForm({ price: next, predicate: last ? awaitPrice(predicate, next, last) : predicate }))
  }
  const step = (direction: PriceStep) => {
    const last = tickersService.getTicker(base, quote)?.price
    if (!last) return
    trackEvent('+/-5% Button pressed', { action: direction })
    const next = movePrice(price, last, direction, decimals)
    if (next.gt(0)) choose(next)
  }

  return {
    price: isEmptied ? null : price,
    decimals,
    /** Nothing empties the field, but the form keeps its price. */
    change: (text?: string) =>
      text ? choose(new NumberValue(text)) : setMark({ price, isAwaited: false, isEmptied: true }),
    restore: () => setMark({ price, isAwaited: false, isEmptied: false }),
    step,
    isValid: price.gt(0),
  }
}
