import { isEqual } from 'es-toolkit/predicate'
import { distinctUntilChanged, map, Observable } from 'rxjs'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { signGain } from '@veltra/app-shared/formatting/signGain'
import { percentFormatterSelector } from '@veltra/app-shared/formatting/selectors'
import type { TextDuoTone } from '@veltra/design/text-duo'
import { useFocusObservable, useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { FuturesSummary } from '@veltra/futures/balances/FuturesBalancesService'
import { getFuturesMarginLevel } from '@veltra/futures/balances/getFuturesMarginLevel'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { getMarginHealth, type MarginHealth } from '@veltra/margin/account/health'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'

export interface FuturesFigures {
  readonly availableMargin: string
  readonly pnl: string
  readonly pnlTone: TextDuoTone
  /** What the positions have gained on their margin. */
  readonly roe: string
  readonly marginHealth: MarginHealth | null
  readonly marginLevel?: string
}

const getTone = (pnl = 0): TextDuoTone => {
  if (pnl === 0) return 'neutral'
  return pnl > 0 ? 'positive' : 'negative'
}

const summaries$ = new Observable<FuturesSummary>(subscriber =>
  futuresBalancesService.subscribeFuturesSummary(summary => subscriber.next(summary)),
)

/** The futures account in the user's currency; nothing until the venue has told it and it can be valued. */
export const useFuturesSummary = ({
  getConvertedPriceToAppCurrency,
}: Pick<ConversionFunctions, 'getConvertedPriceToAppCurrency'>): FuturesFigures | undefined => {
  const assetId = useSelector(quoteSelector)
  const amounts = useParameterizedSelector(AssetFormatter, {
    assetId,
    decimalPrecision: 'display_decimals',
    shouldTruncate: true,
  })
  const percentages = useParameterizedSelector(percentFormatterSelector, {})

  const toFigures = (summary: FuturesSummary): FuturesFigures | undefined => {
    const { availableMargin = 0, pnl = 0, initialMargin } = summary
    const rate = getConvertedPriceToAppCurrency(DEFAULT_QUOTE_CURRENCY)
    if (rate === null) return undefined
    const level = getFuturesMarginLevel({
      marginEquity: summary.crossMarginEquity,
      maintenanceMargin: summary.crossMaintenanceMargin,
    })
    return {
      availableMargin: amounts.format(new NumberValue(availableMargin).multiply(rate)),
      pnl: signGain(amounts.format(new NumberValue(pnl).multiply(rate))),
      pnlTone: getTone(pnl),
      roe: signGain(percentages.format(initialMargin ? pnl / initialMargin : 0)),
      marginHealth: getMarginHealth(level),
      marginLevel: level === undefined ? undefined : percentages.format(level / 100),
    }
  }

  const [figures] = useFocusObservable(
    () => summaries$.pipe(map(toFigures), distinctUntilChanged(isEqual)),
    [amounts, percentages, getConvertedPriceToAppCurrency],
  )
  return figures
}
