import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { isStakingOrParachainAsset } from '@veltra/api/assetNames'
import { earnAllocationsItemsSelector } from '@veltra/earn/selectors'
import { NumberValue } from '@veltra/framework/NumberValue'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { showAllAssetsSelector, allBalancesWithHistorySelector } from '@veltra/portfolio/balances/selectors'
import { listByValue } from '../balances/listByValue'

export interface SpotBalance {
  readonly assetId: string
  /** As a decimal text. */
  readonly balance: string
}

interface SpotBalances {
  readonly balances: readonly SpotBalance[]
  readonly hasSmallBalances: boolean
}

/** Staked although its code doesn't say so. */
const STAKED_ETHER = 'ETH2'

/** What the spot account holds, the most valuable first; nothing while there is no balance at all. */
export const useCryptoAndFiatBalancesOrder = (
  conversionFunctions: ConversionFunctions,
): SpotBalances | undefined => {
  const all = useSelector(allBalancesWithHistorySelector)
  const allocations = useSelector(earnAllocationsItemsSelector)
  const showAllAssets = useSelector(showAllAssetsSelector)
  const getAssetName = useSelector(AssetNameGetter)

  return useMemo(() => {
    const entries = Object.entries(all)
    if (entries.length === 0) return undefined
    const held = entries
      .filter(([asset]) => !isStakingOrParachainAsset(asset) && asset !== STAKED_ETHER)
      .map(([assetId, { balance }]) => ({ assetId, balance, amount: Number(balance) }))
      .filter(({ amount }) => amount !== 0)
    const getOnHold = (asset: string) =>
      (allocations ?? [])
        .filter(({ native_asset }) => native_asset === asset)
        .reduce(
          (sum, { amount_allocated }) => sum.add(amount_allocated.legacy_held_on_spot?.native ?? 0),
          new NumberValue(0),
        )
    const { balances, hasSmallBalances } = listByValue(held, ({ amount }) => amount, {
      conversionFunctions,
      showAllAssets,
      getAssetName,
    })
    return {
      balances: balances.map(({ assetId, balance }) => ({
        assetId,
        balance: new NumberValue(balance).subtract(getOnHold(assetId)).toString(),
      })),
      hasSmallBalances,
    }
  }, [all, allocations, showAllAssets, getAssetName, conversionFunctions])
}
