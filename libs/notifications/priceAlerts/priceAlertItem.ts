import { getCommonAssetName, getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { AlertId, MarketAlertTrigger, MarketAlertTriggerLog } from '@veltra/api/operations/alertRecords'
import { numberToPrecisionString } from '@veltra/app-shared/formatting/numberToPrecisionString'
import type { FuturesInstrument } from '@veltra/market-data/futures'
import { parseFuturesSymbol } from '@veltra/market-data/parseSymbol'

export const MAX_ALERTS_PER_PAGE = 30

/** A price alert as lists show it. */
export interface FormattedPriceAlertItem {
  readonly id: AlertId
  /** Exchange codes; for a future those of its underlying pair. */
  readonly base: string
  readonly quote: string
  /** Only the alerts of futures have one, and a description. */
  readonly instrument?: string
  readonly marketDescription?: string
  /** Common names with a slash. */
  readonly asset: string
  readonly alertTriggerPrice: number
  readonly quoteCurrency: string
  readonly predicate: MarketAlertTrigger['condition']['predicate']
}

/** One that has gone off, in Unix seconds. */
export interface FormattedHistoryPriceAlertItem extends FormattedPriceAlertItem {
  readonly triggeredAt: MarketAlertTriggerLog['triggered_at']
}

/** The exchange keeps alerts under the common names of a pair, and the app's markets have its own codes. */
const CONVERSIONS = {
  fetch: getInverseCommonAssetName,
  create: getCommonAssetName,
  edit: getCommonAssetName,
}

/** "BTC/USD", as alerts are kept, to "XBT/USD" for what was fetched, and the other way round for what is asked for. */
export const formattedPairName = ({
  pairName,
  action,
}: {
  pairName: string
  action: keyof typeof CONVERSIONS
}) => {
  const [base = '', quote = ''] = pairName.split('/')
  return `${CONVERSIONS[action](base)}/${CONVERSIONS[action](quote)}`
}

/** The key of the market whose alerts it is among. */
export const getMarketOfAlert = ({ condition: { left } }: Pick<MarketAlertTrigger, 'condition'>) => {
  if (left.type !== 'trading_pair_price') return undefined
  return left.is_futures ? left.pair_name : formattedPairName({ pairName: left.pair_name, action: 'fetch' })
}

type Contract = Pick<FuturesInstrument, 'pair' | 'marketDescription'>
export type Contracts = Readonly<Record<string, FuturesInstrument>>

/** Nothing for an alert that isn't about a market known to the app. */
export const parseAlertPrice = (
  { condition }: Pick<MarketAlertTrigger, 'condition'>,
  contracts: Contracts,
) => {
  const { left, right } = condition
  if (left.type !== 'trading_pair_price' || !left.pair_name) return undefined
  const { pair_name: name, is_futures: isFutures } = left
  const contract: Contract | null | undefined = isFutures
    ? (contracts[name] ?? parseFuturesSymbol(name))
    : undefined
  if (isFutures && !contract) return undefined
  const pair = contract?.pair ?? formattedPairName({ pairName: name, action: 'fetch' })
  const [base = '', quote = ''] = pair.split('/')
  return {
    pair,
    base,
    quote,
    instrument: isFutures ? name : undefined,
    marketDescription: contract?.marketDescription,
    alertTriggerPrice: right.type === 'threshold' ? Number(right.value) : 0,
  }
}

/** The threshold as the exchange takes it: without an exponent, and without zeros at the end. */
export const normalizeAlertPrice = (price: string | number) =>
  numberToPrecisionString(String(price).replace(',', '.'), Infinity)

const formatMarket = ({ pair, ...market }: NonNullable<ReturnType<typeof parseAlertPrice>>) => ({
  ...market,
  asset: formattedPairName({ pairName: pair, action: 'create' }),
  quoteCurrency: getCommonAssetName(market.quote),
})

/** Nothing for an alert that isn't about a market known to the app. */
export const formattedActivePriceAlertItem = (
  trigger: MarketAlertTrigger,
  contracts: Contracts,
): FormattedPriceAlertItem | undefined => {
  const parsed = parseAlertPrice(trigger, contracts)
  return parsed && { ...formatMarket(parsed), id: trigger.id, predicate: trigger.condition.predicate }
}

/** The exchange gives no ids to what has gone off. */
export const formattedHistoryPriceAlertItem = (
  log: MarketAlertTriggerLog,
  contracts: Contracts,
): FormattedHistoryPriceAlertItem | undefined => {
  const parsed = parseAlertPrice(log, contracts)
  if (!parsed) return undefined
  const { predicate } = log.condition
  return {
    ...formatMarket(parsed),
    id: [parsed.pair, parsed.alertTriggerPrice, log.triggered_at, predicate].join('-'),
    predicate,
    triggeredAt: log.triggered_at,
  }
}
