import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'
import { distinctUntilChanged, filter, map, merge, startWith, switchMap, take, timer } from 'rxjs'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { minutes, seconds } from '@veltra/app-shared/utils/time'
import { useFocusObservable } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import { assetValueConversionService } from '@veltra/market-data/conversion'
import { tickersService } from '@veltra/market-data/tickers/service'
import { appState$ } from '@veltra/platform/appState'
import { historicalBalancesAssetQuoteSelector, historicalBalancesQuoteSelector } from '../history/selectors'

interface CurrentBalance {
  currentBalance: number | null
  /** Absent for the whole portfolio. */
  asset?: string
  /** The currency in which the balance is counted. */
  appQuote: string
  isLoading: boolean
}

const getPrice = (asset: string, quote: string) =>
  assetValueConversionService.convertAssetPrice(
    getInverseCommonAssetName(asset),
    quote,
    tickersService.getCache(),
  )

/** In seconds. Balances and prices come anew one after the other when the app, or the page, was away. */
const CATCHING_UP = 15

const look$ = merge(
  timer(minutes(1), minutes(1)),
  appState$.pipe(
    filter(state => state === 'active'),
    startWith('active'),
    switchMap(() => timer(0, seconds(1)).pipe(take(CATCHING_UP))),
  ),
)

/** The last point of a balance chart, in the chart's own currency. It moves once a minute, as often as anybody sees. */
export const useCurrentBalanceForChart = ({
  currentBalance,
  asset,
  appQuote,
  isLoading,
}: CurrentBalance): number | null => {
  const latest = useRef(currentBalance)
  useEffect(() => {
    latest.current = currentBalance
  }, [currentBalance])

  const chartQuote = useSelector((state: RootState) =>
    asset ? historicalBalancesAssetQuoteSelector(state, { asset }) : historicalBalancesQuoteSelector(state),
  )
  const toPoint = (balance: number | null) => {
    if (balance === null) return null
    const isOwnQuote = !asset || chartQuote === appQuote
    const price = isOwnQuote ? 1 : getPrice(asset, chartQuote ?? DEFAULT_QUOTE_CURRENCY)
    return price ? balance * price : null
  }

  const subject = [asset, appQuote, chartQuote].join()
  const [point] = useFocusObservable(
    () =>
      look$.pipe(
        map(() => toPoint(latest.current)),
        distinctUntilChanged(),
        map(value => ({ subject, value })),
      ),
    [subject],
    { disabled: currentBalance === null || isLoading },
  )
  // What was counted in another currency is none of this chart's.
  if (point?.subject === subject) return point.value
  return isLoading ? null : toPoint(currentBalance)
}
