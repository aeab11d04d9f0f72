import type { ParameterizedSelector, Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** The currency in which the past of the whole portfolio is reckoned. */
export const historicalBalancesQuoteSelector: Selector<string | undefined> = toCome(
  'The currency of the past balances',
  () => undefined,
)
/** The same for the past of one asset. */
export const historicalBalancesAssetQuoteSelector: ParameterizedSelector<
  { asset: string },
  string | undefined
> = toCome("The currency of an asset's past balances", () => undefined)
