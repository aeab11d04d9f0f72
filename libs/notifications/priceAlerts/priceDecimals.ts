import type { RootState } from '@veltra/framework/state'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import type { AlertMarket } from './actions'
import { priceAlertAssetMaxDecimalsSelector } from './formSelectors'
import { normalizeAlertPrice } from './priceAlertItem'

const countDecimals = (price: string | number) => normalizeAlertPrice(price).split('.')[1]?.length ?? 0

/**
 * How many decimals the prices of a market have. Never fewer than the given one: a future may have no pair beside it, and
 * what is known of the markets comes late.
 */
export const alertPriceDecimalsSelector = (
  state: RootState,
  { base, quote, instrument, price }: AlertMarket & { price: string | number },
) =>
  Math.max(
    priceAlertAssetMaxDecimalsSelector(state, { assetName: base + quote }),
    futureInstrumentSelector(state, { symbol: instrument })?.priceDecimals ?? 0,
    countDecimals(price),
  )
