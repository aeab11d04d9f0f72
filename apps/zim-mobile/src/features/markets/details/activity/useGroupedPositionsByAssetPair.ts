import { partition } from 'es-toolkit/array'
import { useMemo } from 'react'
import { throttleTime } from 'rxjs'
import { EMPTY_OBJECT, EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { useFocusObservable } from '@veltra/framework/hooks'
import { futuresPositionService } from '@veltra/futures/positions/service'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import { spotOpenBundledPositionsFormattedSelector } from '@veltra/margin/positions/selectors'
import { DEFAULT_THROTTLE_MS } from '@veltra/market-data/constants'
import type { OpenPosition } from '@veltra/market-data/openPositions'

export type AnyPosition = FuturesPosition | (OpenPosition & { readonly instrument?: undefined })

/** The open positions of one market, and those of all others: on margin first, then those of futures. */
export const useGroupedPositionsByAssetPair = (
  assetPairId: string,
  instrument?: string,
  throttleMs = DEFAULT_THROTTLE_MS,
) => {
  const spot = useSelectorWhenFocused(spotOpenBundledPositionsFormattedSelector) ?? EMPTY_ARRAY
  // These move with every price.
  const [futures = EMPTY_OBJECT] = useFocusObservable(
    () =>
      futuresPositionService.positionsSubject$.pipe(
        throttleTime(throttleMs, undefined, { leading: true, trailing: true }),
      ),
    [throttleMs],
  )
  return useMemo(() => {
    const all: readonly AnyPosition[] = [...spot, ...Object.values(futures)]
    const isOfMarket = (position: AnyPosition) =>
      instrument ? position.instrument === instrument : !position.instrument && position.pair === assetPairId
    const [allOpenPositionsOfAssetPair, allOpenPositionsOfNotAssetPair] = partition(all, isOfMarket)
    return { allOpenPositionsOfAssetPair, allOpenPositionsOfNotAssetPair }
  }, [spot, futures, assetPairId, instrument])
}
