import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WalletTransferInfo } from '@veltra/api/operations/wallets'
import type { LoadedRows } from '@veltra/common-components/list-state'
import { getLoading } from '@veltra/framework/loading'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { isFuturesSignedInSelector, mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import { getFuturesTransferInfo } from '@veltra/futures/slice/actions'
import { futuresTransferInfo } from '@veltra/futures/slice/fees'
import { AssetNameGetter } from '@veltra/market-data/assets'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { allBalancesWithHistorySelector } from '@veltra/portfolio/balances/selectors'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { reloadPortfolio } from '@veltra/portfolio/reloadPortfolio'

interface TransferableAsset {
  /** The exchange's code. */
  asset: string
  commonAsset: string
  assetName: string
  /** What the spot wallet holds of it, in the app currency. */
  balanceInQuote: number
}

/** Credits for fees have no market: a hundred are worth a dollar. */
const FEE_CREDIT = 'FEE'

const getPrice = (asset: string, { getConvertedPriceToAppCurrency }: ConversionFunctions) =>
  asset === FEE_CREDIT
    ? (getConvertedPriceToAppCurrency('USD') ?? 0) / 100
    : getConvertedPriceToAppCurrency(asset)

interface Sources {
  getName: (asset: string) => string
  balances: Readonly<Record<string, { balance: string } | undefined>>
  conversion: ConversionFunctions
}

/** The most valuable holding comes first. */
export const listTransferableAssets = (
  info: readonly WalletTransferInfo[],
  { getName, balances, conversion }: Sources,
): readonly TransferableAsset[] =>
  info
    .map(({ asset }) => {
      const price = conversion.loaded ? getPrice(asset, conversion) : null
      const balance = new NumberValue(balances[asset]?.balance ?? 0)
      return {
        asset,
        commonAsset: getCommonAssetName(asset),
        assetName: getName(asset),
        balanceInQuote: price ? balance.multiply(price).toNumber() : 0,
      }
    })
    .toSorted((one, other) => one.balanceInQuote - other.balanceInQuote)
    .toReversed()

/** Codes by how they begin, names by any part of them. */
export const findAssets = (assets: readonly TransferableAsset[], search: string) => {
  const query = search.trim().toUpperCase()
  return assets.filter(
    ({ asset, commonAsset, assetName }) =>
      asset.startsWith(query) || commonAsset.startsWith(query) || assetName.toUpperCase().includes(query),
  )
}

/** What can move between the wallets. The futures venue tells it only to who is signed in there. */
export const useTransferableAssets = (): LoadedRows<TransferableAsset> => {
  const store = useStore<RootState>()
  const { dispatch } = store
  const isSignedIn = useSelector(isFuturesSignedInSelector)
  const mayHaveWallet = useSelector(mayHaveFuturesAccountSelector)
  const isVenueMissing = useSelector(portfolioBalanceFuturesHasErrorSelector) && mayHaveWallet && !isSignedIn
  const info = useSelector(futuresTransferInfo)
  const hasFailed = useSelector((state: RootState) => getLoading(state, getFuturesTransferInfo).hasFailed)
  const getName = useSelector(AssetNameGetter)
  const balances = useSelector(allBalancesWithHistorySelector)
  const conversion = useBalancesConversionFunctions()

  // Who gets signed in there a moment later is told then.
  useEffect(() => void dispatch(getFuturesTransferInfo()), [dispatch, isSignedIn])

  const isEmpty = !info && !mayHaveWallet
  return {
    data: info ? listTransferableAssets(info, { getName, balances, conversion }) : isEmpty ? [] : undefined,
    isError: hasFailed || isVenueMissing,
    refetch: () => {
      dispatch(getFuturesTransferInfo())
      if (isVenueMissing) void reloadPortfolio(store, ['futures'])
    },
  }
}
