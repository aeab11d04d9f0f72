import { useSelector, useStore } from 'react-redux'
import { FundingCryptoEnabled } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { useInitializeAssetFundingSDKState } from '@veltra/funding/assetMethods'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useIsAssetHasFundingMethods } from '@veltra/funding/sdk/methodQueries'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector } from '@veltra/market-data/pairs/viewablePairs'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { showBuyForm } from '@veltra/order-form/draft/showBuyForm'

/** The ways to an asset. Each leads on from wherever the user is. */
export const useGetAsset = (assetId: string) => {
  const store = useStore<RootState>()
  const { navigate } = useNavigation()
  const funding = { asset: assetId, mode: FundingMode.Deposit }
  const methods = useIsAssetHasFundingMethods(funding)
  const beginDeposit = useInitializeAssetFundingSDKState(funding)
  const isFundingEnabled = useSelector(FundingCryptoEnabled)
  const pair = useParameterizedSelector(baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector, { assetId })

  const buy = ({ base, quote }: { base: string; quote: string }) => {
    trackEvent('Stake Not Owned Buy Pressed', { asset: assetId })
    showBuyForm(store, base + quote)
    navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote })
  }
  const deposit = () => {
    trackEvent('Stake Not Owned Deposit Pressed', { asset: assetId })
    beginDeposit()
    const isFiat = isFiatAssetSelector(store.getState(), { assetName: assetId })
    navigate(Routes.Funding, { assetId, isFiat, type: FundingMode.Deposit })
  }
  return {
    buy: pair ? () => buy(pair) : undefined,
    deposit,
    // Where the methods didn't load, funding itself says so and tries again.
    canDeposit: isFundingEnabled && (methods.data ?? methods.isError),
  }
}
