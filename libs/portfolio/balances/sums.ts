import {
  isAssetOnHold,
  isParachainAsset,
  isStakingAsset,
  isStakingOrParachainAsset,
} from '@veltra/api/assetNames'
import { NumberValue } from '@veltra/framework/NumberValue'

type Amounts = Readonly<Record<string, { balance: string | number }>>

interface Conversion {
  /** The price of one unit of the asset; null while it can't be told. */
  toAppCurrency: (asset: string) => number | null
}

/** Adds up what the balances of one class are worth. An asset without a price adds nothing. */
const createSum =
  (counts: (asset: string) => boolean) =>
  (balances: Amounts | null, appCurrency: string, { toAppCurrency }: Conversion): number | null =>
    balances &&
    Object.entries(balances)
      .filter(([asset]) => !isAssetOnHold(asset) && counts(asset))
      .reduce((total, [asset, { balance }]) => {
        const price = asset === appCurrency ? 1 : toAppCurrency(asset)
        return price === null ? total : total.add(new NumberValue(balance).multiply(price))
      }, new NumberValue(0))
      .toNumber()

/** Staked although its code doesn't say so. */
const isStakedEther = (asset: string) => asset === 'ETH2'

export const sumFiatBalances = createSum(asset => !isStakingAsset(asset))
export const sumCryptoBalances = createSum(
  asset => !isStakingOrParachainAsset(asset) && !isStakedEther(asset),
)
export const sumStakedBalances = createSum(asset => isStakingAsset(asset) || isStakedEther(asset))
export const sumParachainBalances = createSum(isParachainAsset)
