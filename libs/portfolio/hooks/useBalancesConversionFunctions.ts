import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { seconds } from '@veltra/app-shared/utils/time'
import { earnAllocatedBalancesSelector } from '@veltra/earn/selectors'
import type { RootState } from '@veltra/framework/state'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import { useAssetValueConversion } from '@veltra/market-data/conversion'
import { device } from '@veltra/platform/device'
import type { ConversionFunctions } from '../balances/conversion'
import { haveBalancesFailedSelector } from '../balances/errorStates'
import {
  balanceAssetsSelector,
  balanceAssetsWithHistorySelector,
  isBalancesLoadedSelector,
} from '../balances/selectors'

const PRICE_THROTTLE_MS = device.isLowEnd ? seconds(8) : seconds(5)

/** Balances that can't be had must not keep all else from being valued. */
const isSettledSelector = (state: RootState) =>
  isBalancesLoadedSelector(state) || haveBalancesFailedSelector(state)

/** Gives prices in US dollars by those in another currency. */
const createPriceInUsd =
  (getPrice: ConversionFunctions['getConvertedPriceToAppCurrency']) => (asset: string) => {
    const price = getPrice(asset)
    const dollar = getPrice(DEFAULT_QUOTE_CURRENCY)
    return price !== null && dollar ? price / dollar : null
  }

/**
 * The prices of all assets, or of those that the user holds or held. What is worked out with them is kept by the record,
 * so a screen calls this once and passes the record on.
 */
export const useBalancesConversionFunctions = ({
  useOwnedAssets = false,
}: { useOwnedAssets?: boolean } = {}): ConversionFunctions => {
  const assets = useSelector(useOwnedAssets ? balanceAssetsWithHistorySelector : balanceAssetsSelector)
  const staked = useSelector(earnAllocatedBalancesSelector)
  const target = getCommonAssetName(useSelector(quoteSelector))
  const priced = useMemo(() => {
    const owned = [...assets, ...Object.keys(staked ?? {})]
    return [...new Set([...owned.map(getCommonAssetName), DEFAULT_QUOTE_CURRENCY])]
  }, [assets, staked])
  const { loaded, getConvertedPrice } = useAssetValueConversion(priced, target, {
    enabled: useSelector(isSettledSelector),
    throttleMs: PRICE_THROTTLE_MS,
  })
  const isInUsd = target === DEFAULT_QUOTE_CURRENCY
  return useMemo(
    () => ({
      loaded,
      getConvertedPriceToAppCurrency: getConvertedPrice,
      getConvertedPriceToUsd: isInUsd ? getConvertedPrice : createPriceInUsd(getConvertedPrice),
    }),
    [loaded, getConvertedPrice, isInUsd],
  )
}
