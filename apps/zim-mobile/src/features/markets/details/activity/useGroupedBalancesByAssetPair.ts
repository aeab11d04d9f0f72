import { partition, sortBy } from 'es-toolkit/array'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import type { Balances } from '@veltra/api/apiSlice/actions/balances'
import { underlyingAsset } from '@veltra/api/assetNames'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import {
  allBalancesWithHistorySelector,
  MIN_VISIBILITY_USD_PRICE,
} from '@veltra/portfolio/balances/selectors'

export interface BalanceItem {
  readonly assetId: string
  readonly balance: string
  /** In the user's currency. */
  readonly value: number
}

export interface GroupedBalances {
  /** In the user's currency; null while a part of it is unknown. */
  readonly totalBalance: number | null
  /** The two assets of the pair, unless the user holds nothing at all. */
  readonly balancesForAssetPair: readonly BalanceItem[]
  readonly balancesOtherAssets: readonly BalanceItem[]
}

const NOTHING = {
  totalBalance: 0,
  balancesForAssetPair: EMPTY_ARRAY,
  balancesOtherAssets: EMPTY_ARRAY,
}

type Prices = Pick<ConversionFunctions, 'getConvertedPriceToAppCurrency' | 'getConvertedPriceToUsd'>

/** What is staked of an asset counts as the asset itself. */
const sumByAsset = (balances: Balances) => {
  const sums = new Map<string, NumberValue>()
  for (const [key, { balance }] of Object.entries(balances)) {
    const asset = underlyingAsset(key)
    sums.set(asset, new NumberValue(balance).add(sums.get(asset) ?? 0))
  }
  return sums
}

export const groupBalances = (
  balances: Balances,
  base: string,
  quote: string,
  { getConvertedPriceToAppCurrency, getConvertedPriceToUsd }: Prices,
): GroupedBalances & { totalBalance: number } => {
  const sums = sumByAsset(balances)
  if (sums.size === 0) return NOTHING
  const toItem = (assetId: string): BalanceItem => {
    const balance = sums.get(assetId) ?? new NumberValue(0)
    return {
      assetId,
      balance: balance.toString(),
      value: balance.multiply(getConvertedPriceToAppCurrency(assetId) ?? 0).toNumber(),
    }
  }
  const byValue = (assets: readonly string[]) => sortBy(assets.map(toItem), [({ value }) => -value])
  const isWorthShowing = ({ assetId, balance }: BalanceItem) =>
    Math.abs(Number(balance) * (getConvertedPriceToUsd(assetId) ?? 0)) >= MIN_VISIBILITY_USD_PRICE

  const pair = [base, quote]
  const [held, others] = partition(byValue([...sums.keys()]), ({ assetId }) => pair.includes(assetId))
  return {
    totalBalance: [...held, ...others]
      .reduce((total, { value }) => total.add(value), new NumberValue(0))
      .toNumber(),
    balancesForAssetPair: byValue(pair),
    balancesOtherAssets: others.filter(isWorthShowing),
  }
}

/** What the user holds of a pair's assets, and of all others that are worth something. */
export const useGroupedBalancesByAssetPair = (
  base: string,
  quote: string,
  /** Of the open positions, in the user's currency; absent while it isn't known. It belongs to the total. */
  profitAndLoss: number | undefined,
  { loaded, getConvertedPriceToAppCurrency, getConvertedPriceToUsd }: ConversionFunctions,
): GroupedBalances => {
  const balances = useSelector(allBalancesWithHistorySelector)
  const groups = useMemo(
    () => groupBalances(balances, base, quote, { getConvertedPriceToAppCurrency, getConvertedPriceToUsd }),
    [balances, base, quote, getConvertedPriceToAppCurrency, getConvertedPriceToUsd],
  )
  const totalBalance =
    loaded && profitAndLoss !== undefined
      ? new NumberValue(groups.totalBalance).add(profitAndLoss).toNumber()
      : null
  return { ...groups, totalBalance }
}
