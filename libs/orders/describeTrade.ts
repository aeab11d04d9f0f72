import i18next from 'i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { OrderSide } from '@veltra/api/enumerations'
import type { RootState } from '@veltra/framework/state'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import { hasTraded, type OrderOutcome } from '@veltra/order-form/outcome'
import { getAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { describeRest } from './hooks/useRestNotice'
import { prettifyOrderSubmissionDescription } from './prettifyOrderSubmissionDescription'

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

interface Market {
  /** Exchange codes. */
  readonly base: string
  readonly quote: string
  readonly tradeType: OrderSide
}

/** What the exchange has made of a new or a changed order: what was traded, and what has become of the rest. */
export const describePlacedOrder = (
  { outcome, description }: PlacedOrder,
  { base, quote, tradeType }: Market,
  state: RootState,
) => {
  const trade = describeTrade(outcome, `${base}/${quote}`, state)
  if (!trade) return description && `${prettifyOrderSubmissionDescription(description)}.`
  const rest = describeRest(outcome, base, getAmountFormatter(state, base))
  return [`${i18next.t(`OrderDetail.direction.${tradeType}`)} ${trade}.`, rest].filter(Boolean).join(' ')
}
