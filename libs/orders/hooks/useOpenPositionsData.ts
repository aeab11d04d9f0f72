import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { map, throttleTime } from 'rxjs'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { useFocusObservable } from '@veltra/framework/hooks'
import { futuresPositionService } from '@veltra/futures/positions/service'
import { isFuturesTradingAllowedToConnectSelector } from '@veltra/futures/slice/access'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import { getUniqueAssetsOfOpenPositions } from '@veltra/margin/positions/openPosition'
import { spotOpenBundledPositionsFormattedSelector } from '@veltra/margin/positions/selectors'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import {
  spotOpenPositionsSortByDirectionSelector,
  spotOpenPositionsSortBySelector,
} from '../filters/selectors'
import { type TradingFilters } from '../filters/state'

export interface OpenPositionsData {
  /** Those on margin, one a market, then those of futures; null until they have loaded. */
  readonly positions: readonly (OpenPosition | FuturesPosition)[] | null
  readonly sortBy: TradingFilters['openPositionsSortBy']
  readonly sortDirection: TradingFilters['openPositionsSortByDirection']
  /** The common names of what is traded. */
  readonly assets: readonly string[]
  /** The common name of the currency in which the app counts. */
  readonly appCurrency: string
}

const AT_BOTH_ENDS = { leading: true, trailing: true }

/** Undefined until they are known. They are followed while the screen is focused. */
export const useOpenPositionsData = (throttleMs = 1000): OpenPositionsData | undefined => {
  const onMargin = useSelectorWhenFocused(spotOpenBundledPositionsFormattedSelector)
  const hasFutures = useSelectorWhenFocused(isFuturesTradingAllowedToConnectSelector)
  // Chosen on a panel that lies over the list.
  const sortBy = useSelector(spotOpenPositionsSortBySelector)
  const sortDirection = useSelector(spotOpenPositionsSortByDirectionSelector)
  const quote = useSelectorWhenFocused(quoteSelector)
  const [ofFutures] = useFocusObservable(
    () =>
      futuresPositionService.positionsSubject$.pipe(
        throttleTime(throttleMs, undefined, AT_BOTH_ENDS),
        map(positions => futuresPositionService.getPositions(positions)),
      ),
    [throttleMs],
  )

  return useMemo(() => {
    if (!ofFutures) return undefined
    const positions = hasFutures ? [...(onMargin ?? []), ...ofFutures] : onMargin
    const assets = positions ? getUniqueAssetsOfOpenPositions(positions).map(getCommonAssetName) : EMPTY_ARRAY
    return { positions, sortBy, sortDirection, assets, appCurrency: getCommonAssetName(quote) }
  }, [onMargin, ofFutures, hasFutures, sortBy, sortDirection, quote])
}
