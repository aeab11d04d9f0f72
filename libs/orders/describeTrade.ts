import { getCommonAssetName } from '@veltra/api/assetNames'
import type { RootState } from '@veltra/framework/state'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { hasTraded, type OrderOutcome } from '@veltra/order-form/outcome'
import { getAmountFormatter } from '@veltra/order-form/useAmountFormatter'

/** What an order has traded, for notices: "0.5 BTC, $25,000.00 USD". Takes exchange codes with a slash; empty without a trade. */
export const describeTrade = (outcome: OrderOutcome, pair: string, state: RootState) => {
  const [base = '', quote = ''] = pair.split('/')
  if (!hasTraded(outcome) || !quote) return ''
  const { amount, cost } = outcome.traded
  const money = AssetFormatter(state, { assetId: quote, decimalPrecision: 'decimals' })
  return [
    `${getAmountFormatter(state, base).format(amount)} ${getCommonAssetName(base)}`,
    `${money.format(cost)} ${getCommonAssetName(quote)}`,
  ].join(', ')
}
