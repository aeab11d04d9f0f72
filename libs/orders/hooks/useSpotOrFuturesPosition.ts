import { useParameterizedSelectorWhenFocused } from '@veltra/common-components/hooks/useParameterizedSelectorWhenFocused'
import { useFuturesPosition } from '@veltra/futures/hooks/positions'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import { openPositionByMarketSelector } from '@veltra/margin/positions/selectors'
import type { OpenPosition } from '@veltra/market-data/openPositions'

/** The position of a pair or, with an instrument, of that future. It is followed while the screen is focused. */
export const useSpotOrFuturesPosition = (
  assetPairId = '',
  instrument?: string,
  throttleMs = 1000,
): OpenPosition | FuturesPosition | undefined => {
  const onMargin = useParameterizedSelectorWhenFocused(openPositionByMarketSelector, { assetPairId })
  const ofFuture = useFuturesPosition(instrument, throttleMs)
  return instrument ? ofFuture : onMargin
}
