import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { PositionRecord } from '@veltra/api/operations/tradingRecords'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { OpenPosition, OpenPositions } from '@veltra/market-data/openPositions'

const RATIO_DECIMALS = 6
const PRICE_DECIMALS = 8

const isNothing = (amount?: NumberInput) => !amount || new NumberValue(amount).isZero()

/** What has been gained or lost, in per cent of the cost. */
export const calculatePnl = (
  net: NumberInput | undefined,
  cost: NumberInput | undefined,
  withSign = true,
  withPercentSymbol = true,
  withPaddedDecimals = false,
) => {
  const ratio = isNothing(cost) ? 0 : new NumberValue(net || 0).divide(cost!, RATIO_DECIMALS)
  const percentage = new NumberValue(ratio).multiply(100).toNumber()
  return formatPercentage(percentage, withSign, withPercentSymbol, withPaddedDecimals)
}

/** At which the open part was bought or sold. */
export const calculateAveragePrice = ({ cost_open, volume_open }: PositionRecord) =>
  isNothing(volume_open)
    ? '0'
    : new NumberValue(cost_open || 0).divide(volume_open).withDecimals(PRICE_DECIMALS, true).toString()

/** Of the exchange's answer, which names assets as people do. */
export const toOpenPosition = (record: PositionRecord): OpenPosition => {
  const [base = '', quote = ''] = record.pair.split('/').map(getInverseCommonAssetName)
  return {
    ...record,
    base,
    quote,
    pair: base + quote,
    time: record.open_time,
    averagePrice: calculateAveragePrice(record),
    profitAndLoss: calculatePnl(record.net, record.cost_open),
  }
}

type Assets = Partial<Pick<OpenPosition, 'base' | 'quote'>>

export const getUniqueAssetsOfOpenPositions = (
  positions: readonly Assets[] | Readonly<Record<string, Assets>>,
) =>
  [...new Set(Object.values<Assets>(positions).flatMap(({ base, quote }) => [base, quote]))].filter(
    asset => !!asset,
  ) as string[]

export type { OpenPosition, OpenPositions }
