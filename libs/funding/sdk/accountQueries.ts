import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { tickersHasBeenInitialized } from '@veltra/api/apiSlice'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { getDepositsLimits } from '@veltra/api/operations/deposits'
import { getWithdrawalsLimits } from '@veltra/api/operations/withdrawals'
import { queryOf } from '@veltra/api/queryOf'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { assetValueConversionService } from '@veltra/market-data/conversion'
import { tickersService } from '@veltra/market-data/tickers/service'
import { useReadAccountSettings } from '@veltra/security/two-factor/queries'
import { FundingMode } from '../fundingMode'
import { convertAccountLimits } from '../methods/convertAccountLimits'
import { getCountryCurrency } from '../methods/countryCurrency'
import type { FundingChoice } from '../methods/types'

export const useAccountSettings = () =>
  useReadAccountSettings({ enabled: useSelector(isAuthenticatedSelector) })

/** What the account may still move of an asset, counted in that asset. */
export const useFundingLimits = ({ mode, asset }: Pick<FundingChoice, 'mode' | 'asset'>) => {
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const query = { asset: getInverseCommonAssetName(asset ?? ''), full_precision: true }
  const enabled = isAuthenticated && Boolean(asset)
  const deposits = useQuery({
    ...queryOf(getDepositsLimits, { query }),
    enabled: enabled && mode === FundingMode.Deposit,
  })
  const withdrawals = useQuery({
    ...queryOf(getWithdrawalsLimits, { query }),
    enabled: enabled && mode === FundingMode.Withdraw,
  })
  const arePricesKnown = useSelector(tickersHasBeenInitialized)
  const { data: limits } = mode === FundingMode.Withdraw ? withdrawals : deposits

  return useMemo(() => {
    const counted = limits?.limit?.asset
    if (!limits || !asset || !counted) return limits
    const price = assetValueConversionService.convertAssetPrice(
      counted,
      asset,
      arePricesKnown ? tickersService.getAllTickers() : {},
    )
    return convertAccountLimits(limits, price)
  }, [limits, asset, arePricesKnown])
}

/** The currency in which the user most likely pays. */
export const useUserCountryCurrency = () => ({
  userCountryCurrency: getCountryCurrency(useAccountSettings().data?.country),
})
