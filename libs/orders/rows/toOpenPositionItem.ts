import { signGain } from '@veltra/app-shared/formatting/signGain'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import type { OpenPositionItemProps } from './OpenPositionItem'

/** What the row of an open position shows of it. */
export const toOpenPositionItem = (position: OpenPosition | FuturesPosition): OpenPositionItemProps => ({
  pair: position.pair,
  base: position.base,
  quote: position.quote,
  type: position.type,
  volume: position.volume_open,
  averagePrice: position.averagePrice,
  net: position.net,
  // The futures exchange tells gains without their sign.
  profitAndLoss: signGain(position.profitAndLoss),
  leverage: position.leverage,
  isBundledPosition: Number(position.positions) > 1,
  instrument: 'instrument' in position ? position.instrument : undefined,
})
