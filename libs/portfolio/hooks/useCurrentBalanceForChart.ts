import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'
import { map, timer } from 'rxjs'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { minutes } from '@veltra/app-shared/utils/time'
import { useFocusObservable } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import { assetValueConversionService } from '@veltra/market-data/conversion'
import { tickersService } from '@veltra/market-data/tickers/service'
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
  const read = () => {
    if (latest.current === null) return null
    const isOwnQuote = !asset || chartQuote === appQuote
    const price = isOwnQuote ? 1 : getPrice(asset, chartQuote ?? DEFAULT_QUOTE_CURRENCY)
    return price ? latest.current * price : null
  }

  const [point = null] = useFocusObservable(
    () => timer(0, minutes(1)).pipe(map(read)),
    [chartQuote, appQuote, asset],
    { disabled: currentBalance === null || isLoading },
  )
  return point
}
