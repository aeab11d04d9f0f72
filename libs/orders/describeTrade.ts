import i18next from 'i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { OrderSide } from '@veltra/api/enumerations'
import type { RootState } from '@veltra/framework/state'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import { hasTraded, type OrderOutcome } from '@veltra/order-form/outcome'
import { getAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { prettifyOrderSubmissionDescription } from './prettifyOrderSubmissionDescription'

/** By exchange codes. */
interface Market {
  readonly base: string
  readonly quote: string
}

export interface TradedMarket extends Market {
  readonly tradeType: OrderSide
}

const getMoneyFormatter = (state: RootState, assetId: string) =>
  AssetFormatter(state, { assetId, decimalPrecision: 'decimals' })

/** What an order has traded, for notices: "0.5 BTC, $25,000.00 USD". Takes exchange codes with a slash; empty without a trade. */
export const describeTrade = (outcome: OrderOutcome, pair: string, state: RootState) => {
  const [base = '', quote = ''] = pair.split('/')
  if (!hasTraded(outcome) || !quote) return ''
  const { amount, cost } = outcome.traded
  return [
    `${getAmountFormatter(state, base).format(amount)} ${getCommonAssetName(base)}`,
    `${getMoneyFormatter(state, quote).format(cost)} ${getCommonAssetName(quote)}`,
  ].join(', ')
}

const RESTS = { none: 'filled', canceled: 'partlyCanceled', waits: 'partlyWaits' } as const

/** How much was traded of what was asked for: coins, or a sum of money. */
const getParts = (
  outcome: Extract<OrderOutcome, { traded: object }>,
  { base, quote }: Market,
  state: RootState,
) => {
  const { size, budget, traded } = outcome
  const [asset, part, whole] = budget ? [quote, traded.cost, budget] : [base, traded.amount, size]
  const { format } = budget ? getMoneyFormatter(state, asset) : getAmountFormatter(state, asset)
  return { traded: format(part), size: format(whole), asset: getCommonAssetName(asset) }
}

/** Whether an order that the exchange has taken is filled or waits, and what has become of the rest after a part of it. */
export const describeRest = (outcome: OrderOutcome | undefined, market: Market, state: RootState) => {
  if (!outcome || outcome.rest === 'unknown') return undefined
  const { rest } = outcome
  if (hasTraded(outcome)) {
    return i18next.t(`CreateTrade.OrderConfirmation.${RESTS[rest]}`, getParts(outcome, market, state))
  }
  return rest === 'waits' ? i18next.t('CreateTrade.OrderConfirmation.waits') : undefined
}

/** What the exchange has made of a new or a changed order: what was traded, and what has become of the rest. */
export const describePlacedOrder = (
  { outcome, description }: PlacedOrder,
  { base, quote, tradeType }: TradedMarket,
  state: RootState,
) => {
  const trade = describeTrade(outcome, `${base}/${quote}`, state)
  const order = trade
    ? `${i18next.t(`OrderDetail.direction.${tradeType}`)} ${trade}`
    : prettifyOrderSubmissionDescription(description)
  return [order && `${order}.`, describeRest(outcome, { base, quote }, state)].filter(Boolean).join(' ')
}
