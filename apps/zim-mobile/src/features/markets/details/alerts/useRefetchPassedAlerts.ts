import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { distinct, filter, map, switchMap, take, timer } from 'rxjs'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import { getSymbolFromParts } from '@veltra/market-data/tickers/tickerList'
import { refetchActivePriceAlerts, type AlertMarket } from '@veltra/notifications/priceAlerts/actions'
import type { FormattedPriceAlertItem } from '@veltra/notifications/priceAlerts/priceAlertItem'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const FIRST_LOOK_AFTER_MS = 1000

const isPassed = (price: number | undefined, { predicate, alertTriggerPrice }: FormattedPriceAlertItem) =>
  price !== undefined && (predicate.startsWith('g') ? price >= alertTriggerPrice : price <= alertTriggerPrice)

/** An alert of the market that has gone off waits no more. Who gets no pushes would never see that. */
export const useRefetchPassedAlerts = (
  { base, quote, instrument }: AlertMarket,
  alerts: readonly FormattedPriceAlertItem[],
) => {
  const dispatch = useDispatch()
  const symbol = getSymbolFromParts(instrument ? [instrument] : [base, quote])
  const findPassed = useEffectEvent((price: number | undefined) =>
    alerts
      .filter(alert => isPassed(price, alert))
      .map(({ id }) => id)
      .join(),
  )
  useEffect(() => {
    const subscription = getTickerStream(symbol, { subscribeTo: ['price'] })
      .pipe(
        map(ticker => findPassed(ticker?.price)),
        filter(ids => ids !== ''),
        distinct(),
        switchMap(() => timer(FIRST_LOOK_AFTER_MS, SETTLED_AFTER_MS).pipe(take(2))),
      )
      .subscribe(() => dispatch(refetchActivePriceAlerts()))
    return () => subscription.unsubscribe()
  }, [dispatch, symbol])
}
