import type { FuturesPosition } from '@veltra/futures/symbols/records'
import type { OpenPosition } from '@veltra/market-data/openPositions'

export type AnyPosition = OpenPosition | FuturesPosition

export const isFuturesPosition = (position: AnyPosition): position is FuturesPosition =>
  'instrument' in position && !!position.instrument
