import { orderBy } from 'es-toolkit/array'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { SortDirection } from '@veltra/market-data/collections'
import type { TradingFilters } from '@veltra/orders/filters/state'
import type { OpenPositionsData } from '@veltra/orders/hooks/useOpenPositionsData'

export type ListedPosition = NonNullable<OpenPositionsData['positions']>[number]

/** Sums of money are compared in one currency; without a price they count as nothing. */
export const sortOpenPositions = (
  positions: readonly ListedPosition[],
  sortBy: TradingFilters['openPositionsSortBy'],
  direction: SortDirection,
  getConvertedPrice: (asset: string) => number | null,
) => {
  const convert = ({ quote }: ListedPosition, amount: string | number | undefined) =>
    (getConvertedPrice(getCommonAssetName(quote)) ?? 0) * Number(amount ?? 0)
  const criteria = {
    asset: ({ base }: ListedPosition) => getCommonAssetName(base),
    pnl: (position: ListedPosition) => convert(position, position.net),
    initialMargin: (position: ListedPosition) => convert(position, position.cost),
  }
  return orderBy(positions, [criteria[sortBy]], [direction])
}
