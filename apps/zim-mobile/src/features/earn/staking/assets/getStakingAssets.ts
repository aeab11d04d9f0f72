import type { Balances } from '@veltra/api/apiSlice/actions/balances'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { isStrategyOnChain } from '@veltra/earn/strategies'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'

/** An asset that can earn. */
export interface StrategyAssetData {
  strategy: EarnStrategy & { formattedCombinedAPR: string }
  name: string
  /** What of it is free to earn; absent when the user has too little. */
  balance?: number
  /** What that is worth in the user's quote currency, for the order of the list. */
  price?: number
}

export interface StakingAssets {
  staked: readonly StrategyAssetData[]
  offChain: readonly StrategyAssetData[]
  other: readonly StrategyAssetData[]
}

interface Sources extends Pick<
  ConversionFunctions,
  'getConvertedPriceToAppCurrency' | 'getConvertedPriceToUsd'
> {
  strategies: readonly StrategyAssetData['strategy'][]
  balances: Balances
  /** What of a balance neither orders nor offers nor earning hold; null while that can't be told. */
  getAvailable: (asset: string, balance: number) => number | null
  getName: (asset: string) => string
}

const roundToCents = (value: number) => Math.round(value * 100) / 100

const sortByPriceOrName = (one: StrategyAssetData, other: StrategyAssetData) =>
  (other.price ?? 0) - (one.price ?? 0) || one.name.localeCompare(other.name)

/** What can earn: on its chain, by opting in, and all of which the user has too little. */
export const getStakingAssets = ({ strategies, balances, ...sources }: Sources): StakingAssets => {
  const entries = strategies.map((strategy): StrategyAssetData => {
    const { asset, user_min_allocation } = strategy
    const entry = { strategy, name: sources.getName(asset) }
    const held = Number(balances[asset]?.balance ?? 0)
    // Nobody can tell the least amount without a price; the exchange refuses what is too little.
    const usdPrice = sources.getConvertedPriceToUsd(asset) ?? Infinity
    if (!(held > 0) || held * usdPrice < Number(user_min_allocation ?? 0)) return entry
    const balance = sources.getAvailable(asset, held) ?? held
    const value = (sources.getConvertedPriceToAppCurrency(asset) ?? 0) * balance
    return { ...entry, balance, price: roundToCents(value) }
  })
  const take = (belongs: (entry: StrategyAssetData) => boolean) =>
    entries.filter(belongs).toSorted(sortByPriceOrName)
  const isOwned = ({ balance }: StrategyAssetData) => balance !== undefined
  return {
    staked: take(entry => isOwned(entry) && isStrategyOnChain(entry.strategy)),
    offChain: take(entry => isOwned(entry) && !isStrategyOnChain(entry.strategy)),
    other: take(entry => !isOwned(entry)),
  }
}
