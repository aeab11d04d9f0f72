import { toCome } from '@veltra/framework/toCome'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import type { OpenPosition } from '@veltra/market-data/openPositions'

/** The position of a pair or, with an instrument, of that future. It is followed while the screen is focused. */
export const useSpotOrFuturesPosition = toCome(
  'One open position, live',
  (
    _assetPairId?: string,
    _instrument?: string,
    _throttleMs = 1000,
  ): OpenPosition | FuturesPosition | undefined => undefined,
)
