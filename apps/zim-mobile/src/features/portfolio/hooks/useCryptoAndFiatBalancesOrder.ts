import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { isStakingOrParachainAsset } from '@veltra/app-shared/assetNames'
import { earnAllocationsItemsSelector } from '@veltra/earn/selectors'
import { NumberValue } from '@veltra/framework/NumberValue'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { showAllAssetsSelector } from '@veltra/market-data/tradingState'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import {
  allBalancesWithHistorySelector,
  MIN_VISIBILITY_USD_PRICE,
} from '@veltra/portfolio/balances/selectors'
import { sortAssetBalances } from '../balances/sortAssetBalances'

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
export const useCryptoAndFiatBalancesOrder = ({
  getConvertedPriceToAppCurrency,
  getConvertedPriceToUsd,
}: ConversionFunctions): SpotBalances | undefined => {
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
    const visible = held.filter(
      ({ assetId, amount }) => amount * (getConvertedPriceToUsd(assetId) ?? 0) >= MIN_VISIBILITY_USD_PRICE,
    )
    const prices = Object.fromEntries(
      held.map(({ assetId }) => [assetId, getConvertedPriceToAppCurrency(assetId)]),
    )
    const getOnHold = (asset: string) =>
      (allocations ?? [])
        .filter(({ native_asset }) => native_asset === asset)
        .reduce(
          (sum, { amount_allocated }) => sum.add(amount_allocated.legacy_held_on_spot?.native ?? 0),
          new NumberValue(0),
        )
    return {
      balances: (showAllAssets ? held : visible)
        .toSorted((a, b) => sortAssetBalances(a.assetId, b.assetId, a.amount, b.amount, getAssetName, prices))
        .map(({ assetId, balance }) => ({
          assetId,
          balance: new NumberValue(balance).subtract(getOnHold(assetId)).toString(),
        })),
      hasSmallBalances: visible.length < held.length,
    }
  }, [all, allocations, showAllAssets, getAssetName, getConvertedPriceToAppCurrency, getConvertedPriceToUsd])
}
