import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { cryptoBalancesSelector, fiatBalancesSelector } from '@veltra/api/apiSlice'
import { FundingCryptoEnabled, FundingFiatEnabled } from '@veltra/app-shared/flags/featureSelectors'
import type { FundingMode } from '@veltra/funding/fundingMode'
import type { FundingSDKAsset } from '@veltra/funding/methods/methodRecord'
import { useFundingSDKAssets } from '@veltra/funding/sdk/methodQueries'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { areAssetsKnownSelector, assetsMapSelector } from '@veltra/market-data/assets/selectors'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { haveBalancesFailedSelector } from '@veltra/portfolio/balances/errorStates'

export enum AssetType {
  Crypto = 'crypto',
  Fiat = 'fiat',
}

/** An asset that can be deposited or withdrawn. */
export interface FundableAsset {
  /** The exchange code. */
  symbol: string
  alt: string
  name: string
  type: AssetType
  hasManyNetworks: boolean
  /** What the user's balance is worth in their currency. It only orders the list. */
  price: number
  methods: FundingSDKAsset
}

const KINDS = new Map([
  [true, AssetType.Fiat],
  [false, AssetType.Crypto],
])

const roundToCents = (value: number) => Math.round(value * 100) / 100

/** What can be deposited or withdrawn, the most valuable balances first. */
export const useCurrencySearchBalances = (
  mode: FundingMode,
  { getConvertedPriceToAppCurrency }: Pick<ConversionFunctions, 'getConvertedPriceToAppCurrency'>,
  isFiat?: boolean,
) => {
  const crypto = useSelector(cryptoBalancesSelector)
  const fiat = useSelector(fiatBalancesSelector)
  const haveBalancesFailed = useSelector(haveBalancesFailedSelector)
  const countsCrypto = useSelector(FundingCryptoEnabled) && isFiat !== true
  const countsFiat = useSelector(FundingFiatEnabled) && isFiat !== false
  const assets = useSelector(assetsMapSelector)
  const getName = useSelector(AssetNameGetter)
  const kind = isFiat === undefined ? undefined : KINDS.get(isFiat)
  const { data, isError, refetch } = useFundingSDKAssets({ mode, asset_type: kind })
  // Without the assets, coins would pass for currencies.
  const areAssetsKnown = useSelector(areAssetsKnownSelector)
  // Who waits for balances that can't be had would never get to their money.
  const areBalancesComing = !crypto && !fiat && !haveBalancesFailed
  const isLoading = (!data && !isError) || areBalancesComing || !areAssetsKnown

  const balances = useMemo(() => {
    if (isLoading || !data) return []
    const held = { ...(countsCrypto && crypto), ...(countsFiat && fiat) }
    const describe = (methods: FundingSDKAsset): FundableAsset => {
      const symbol = getInverseCommonAssetName(methods.asset)
      const price = getConvertedPriceToAppCurrency(symbol) ?? 0
      return {
        symbol,
        alt: symbol.toUpperCase(),
        name: getName(symbol),
        type: assets[symbol]?.virtual ? AssetType.Crypto : AssetType.Fiat,
        hasManyNetworks: methods.hasManyNetworks,
        price: roundToCents(price * Number(held[symbol]?.balance ?? 0)),
        methods,
      }
    }
    return (
      [...data.sdkAssetsMap.values()]
        .map(describe)
        // The list of all assets serves until that of the kind is there.
        .filter(({ type }) => kind === undefined || type === kind)
        .sort((one, other) => other.price - one.price || one.name.localeCompare(other.name))
    )
  }, [
    isLoading,
    data,
    kind,
    countsCrypto,
    crypto,
    countsFiat,
    fiat,
    assets,
    getName,
    getConvertedPriceToAppCurrency,
  ])

  return { isLoading, isError, refetch, balances, areBalancesUnknown: !crypto && !fiat }
}
