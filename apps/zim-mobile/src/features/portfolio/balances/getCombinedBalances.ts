import { isParachainAsset, isStakingAsset, underlyingAsset } from '@veltra/api/assetNames'
import type { EarnAllocation } from '@veltra/api/operations/earnRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import { getAvailableBalance } from '@veltra/portfolio/balances/availableBalance'
import { getFuturesQuantity } from '@veltra/portfolio/balances/futuresQuantity'
import { listByValue, type ListingOptions } from './listByValue'

/** All that the user has of one asset, and where it sits. */
export interface CombinedBalance {
  readonly assetId: string
  readonly totalAssetBalance: number
  /** Held by open orders and by offers for collectibles. */
  readonly openOrders: number
  readonly staked: number
  readonly spot: number
  /** Free for new orders; absent for an asset that is only held in another form. */
  readonly availableBalance?: number
  readonly inParachainAuction: number
  readonly unbonding: number
  readonly bonding: number
  readonly rewards: number
  /** Absent for who has none of it there. */
  readonly futuresBalance?: number
}

export interface CombinedBalances {
  readonly balances: readonly CombinedBalance[]
  /** Some are worth hardly anything, whether they are listed or not. */
  readonly hasSmallBalances: boolean
}

type AvailableBalanceParams = Parameters<typeof getAvailableBalance>

interface Sources extends ListingOptions {
  cryptoAndFiatBalances?: Readonly<Record<string, { balance: string }>> | null
  openOrders: AvailableBalanceParams[1]
  userNftOffers: AvailableBalanceParams[3]
  openOrderErrors: AvailableBalanceParams[4]
  getBaseAndQuote: AvailableBalanceParams[5]
  assetsFutureBalances: Readonly<Record<string, number>>
  /** What no wallet holds at the moment. */
  amountsUnderWay?: Readonly<Record<string, number>>
  earnAllocations?: readonly EarnAllocation[] | null
}

/** Staked although its code doesn't say so. */
const STAKED_ETHER = 'ETH2'

const addUp = (amounts: readonly (string | number | undefined)[]) =>
  amounts.reduce<NumberValue>((sum, amount) => sum.add(amount || 0), new NumberValue(0))

type AllocatedPart = keyof EarnAllocation['amount_allocated']

const sumAllocated = (allocations: readonly EarnAllocation[], part: AllocatedPart) =>
  addUp(allocations.map(({ amount_allocated }) => amount_allocated[part]?.native)).toNumber()

/** The keys of the balances by the asset that they stand for, in their order. */
const groupByAsset = (keys: readonly string[]) => {
  const groups = new Map<string, string[]>()
  for (const key of keys) {
    if (isStakingAsset(key) || key === STAKED_ETHER) continue
    const asset = underlyingAsset(key)
    groups.set(asset, [...(groups.get(asset) ?? []), key])
  }
  return groups
}

const combine = (asset: string, keys: readonly string[], sources: Sources): CombinedBalance => {
  const { cryptoAndFiatBalances, earnAllocations, openOrders, userNftOffers } = sources
  const { openOrderErrors, getBaseAndQuote, assetsFutureBalances, amountsUnderWay } = sources
  const sum = (keysToSum: readonly string[]) =>
    addUp(keysToSum.map(key => cryptoAndFiatBalances?.[key]?.balance)).toNumber()
  const getAvailable = () =>
    getAvailableBalance(asset, openOrders, sum([asset]), userNftOffers, openOrderErrors, getBaseAndQuote) ?? 0

  const allocations = earnAllocations?.filter(({ native_asset }) => native_asset === asset) ?? []
  const staked = sumAllocated(allocations, 'total')
  const bonding = sumAllocated(allocations, 'bonding')
  const unbonding = sumAllocated(allocations, 'unbonding')
  const spot = sum(keys.filter(key => !isParachainAsset(key)))
  const availableBalance = keys.includes(asset) ? getAvailable() : undefined
  const futures = getFuturesQuantity(assetsFutureBalances, asset)

  return {
    assetId: asset,
    totalAssetBalance: addUp([
      futures,
      amountsUnderWay?.[asset],
      sum(keys),
      staked,
      -sumAllocated(allocations, 'legacy_held_on_spot'),
    ]).toNumber(),
    openOrders:
      availableBalance === undefined
        ? 0
        : Math.max(0, addUp([spot, -availableBalance, -unbonding, -bonding]).toNumber()),
    staked,
    spot,
    availableBalance,
    inParachainAuction: sum(keys.filter(isParachainAsset)),
    unbonding,
    bonding,
    rewards: 0,
    ...(futures && { futuresBalance: futures }),
  }
}

/** One record for each asset that the user has, the most valuable first. */
export const getCombinedBalances = (sources: Sources): CombinedBalances => {
  const held = [...groupByAsset(Object.keys(sources.cryptoAndFiatBalances ?? {}))]
    .map(([asset, keys]) => combine(asset, keys, sources))
    .filter(({ totalAssetBalance }) => totalAssetBalance !== 0)
  return listByValue(held, ({ totalAssetBalance }) => totalAssetBalance, sources)
}
