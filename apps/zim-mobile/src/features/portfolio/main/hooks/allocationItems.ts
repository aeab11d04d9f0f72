import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import type { CombinedBalance } from '../../balances/getCombinedBalances'

interface SpecialItem {
  itemType: '_marginUnrealizedPNL_' | '_futuresUnrealizedPNL_' | '_custodialNFT_'
  /** In the user's currency. */
  value: number
}

export type AllocationItem = SpecialItem | CombinedBalance

export const isSpecialItem = (item: AllocationItem): item is SpecialItem => 'itemType' in item

interface Sources {
  /** The most valuable first. */
  balances: readonly CombinedBalance[]
  // Absent until they are known.
  totalPnlValue?: number
  futuresPnl?: number
  nftValue?: number
  quote: string
  getPriceInUsd: ConversionFunctions['getConvertedPriceToUsd']
}

/** How the portfolio is spread: what open positions have gained or lost, and all else by its value. */
export const getAllocationItems = ({
  balances,
  totalPnlValue,
  futuresPnl,
  nftValue = 0,
  quote,
  getPriceInUsd,
}: Sources): readonly AllocationItem[] => {
  const nftWeight = nftValue * (getPriceInUsd(quote) ?? 0)
  const isLighter = ({ assetId, totalAssetBalance }: CombinedBalance) =>
    totalAssetBalance * (getPriceInUsd(assetId) ?? 0) <= nftWeight
  const lighter = balances.findIndex(isLighter)
  const nftPlace = lighter === -1 ? balances.length : lighter

  const items: (AllocationItem | false)[] = [
    !!totalPnlValue && { itemType: '_marginUnrealizedPNL_', value: totalPnlValue },
    !!futuresPnl && { itemType: '_futuresUnrealizedPNL_', value: futuresPnl },
    ...balances.slice(0, nftPlace),
    nftValue !== 0 && { itemType: '_custodialNFT_', value: nftValue },
    ...balances.slice(nftPlace),
  ]
  return items.filter(item => item !== false)
}
