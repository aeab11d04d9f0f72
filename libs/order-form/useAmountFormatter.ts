import { useSelector } from 'react-redux'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { getNumberFormatter, type NumberFormatter } from '@veltra/app-shared/formatting'
import { numberLocaleSelector } from '@veltra/app-shared/formatting/selectors'
import type { RootState } from '@veltra/framework/state'
import { assetsMapSelector, GetFiatCurrencies } from '@veltra/market-data/assets/selectors'

const MOST_DECIMALS = 10
const CENTS = 2

interface DecimalsOptions {
  minDecimals?: number
  maxDecimals?: number
  /** For what isn't the user's to spend. */
  isRounded?: boolean
}

interface Writing {
  locale: string
  asset?: Asset
  isMoney: boolean
}

/**
 * Writes what the user can spend, pay or get: all decimals that the asset has, without the zeros after them, and money at
 * least in cents. What lies beyond is cut, never rounded up to something that isn't there.
 */
const createAmountFormatter = (
  { locale, asset, isMoney }: Writing,
  { minDecimals, maxDecimals, isRounded }: DecimalsOptions = {},
): NumberFormatter => {
  const assetDecimals = isMoney ? Math.max(CENTS, asset?.decimals ?? MOST_DECIMALS) : MOST_DECIMALS
  const decimals = Math.max(0, maxDecimals ?? assetDecimals)
  return getNumberFormatter(locale, {
    currency: asset?.asset,
    ignoreCurrencySymbol: !isMoney,
    minFractions: minDecimals ?? (isMoney ? (asset?.display_decimals ?? CENTS) : 0),
    maxFractions: decimals,
    cuts: !isRounded,
  })
}

export const useAmountFormatter = (assetId: string, options?: DecimalsOptions) =>
  createAmountFormatter(
    {
      locale: useSelector(numberLocaleSelector),
      asset: useSelector(assetsMapSelector)[assetId],
      isMoney: assetId in useSelector(GetFiatCurrencies),
    },
    options,
  )

/** For notices, which no screen draws. */
export const getAmountFormatter = (state: RootState, assetId: string) =>
  createAmountFormatter({
    locale: numberLocaleSelector(state),
    asset: assetsMapSelector(state)[assetId],
    isMoney: assetId in GetFiatCurrencies(state),
  })

/** Writes what is free to be spent, money in cents. */
export const useBalanceFormatter = (assetId: string, options?: Pick<DecimalsOptions, 'isRounded'>) => {
  const asset = useSelector(assetsMapSelector)[assetId]
  const isMoney = assetId in useSelector(GetFiatCurrencies)
  const maxDecimals = isMoney ? (asset?.display_decimals ?? CENTS) : undefined
  return useAmountFormatter(assetId, { ...options, maxDecimals })
}
