import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import {
  FundingCryptoEnabled,
  FundingFiatEnabled,
  nativeOnboardingEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { useInitializeAssetFundingSDKState } from '@veltra/funding/assetMethods'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useIsAssetHasFundingMethods } from '@veltra/funding/sdk/methodQueries'
import { isDepositButtonDisabledSelector } from '@veltra/funding/start/isDepositButtonDisabledSelector'
import { futuresAssetTransferInfoSelector } from '@veltra/futures/slice/fees'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'
import { baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector } from '@veltra/market-data/pairs/viewablePairs'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isExpressSelector, isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'

interface FundedAsset {
  assetId: string
  isFiat: boolean
}

/** Who is verified only in part may move coins, or currencies, but not both. */
const needsVerification = (state: RootState, { isFiat }: FundedAsset) =>
  nativeOnboardingEnabledSelector(state) && (isFiat ? isStarterTierSelector(state) : isExpressSelector(state))

const isFundingEnabled = (state: RootState, { isFiat }: FundedAsset) =>
  isFiat ? FundingFiatEnabled(state) : FundingCryptoEnabled(state)

const useFunding = (asset: FundedAsset, mode: FundingMode) => {
  const funding = { asset: getCommonAssetName(asset.assetId), mode }
  const { data, isLoading, isError } = useIsAssetHasFundingMethods(funding)
  const begin = useInitializeAssetFundingSDKState(funding)
  const isEnabled = useParameterizedSelector(isFundingEnabled, asset)
  // Where the methods didn't load, funding itself says so and tries again.
  return { isLoading: isEnabled && isLoading, isOffered: isEnabled && (data ?? isError), begin }
}

/** What can be done with the asset; an action that isn't offered is absent. */
export const useAssetActions = (asset: FundedAsset) => {
  const { assetId, isFiat } = asset
  const { navigate } = useNavigation()
  const dispatch = useDispatch()
  const deposit = useFunding(asset, FundingMode.Deposit)
  const withdrawal = useFunding(asset, FundingMode.Withdraw)
  const mustVerify = useParameterizedSelector(needsVerification, asset)
  const mustVerifyToDeposit = useSelector(isDepositButtonDisabledSelector) || mustVerify
  const isFuturesRestricted = useSelector(isFuturesRestrictedSelector)
  const transferInfo = useParameterizedSelector(futuresAssetTransferInfoSelector, { assetName: assetId })
  const market = useParameterizedSelector(baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector, { assetId })

  const onDepositPress = () => {
    trackEvent('Deposit Asset Pressed', { asset: assetId })
    if (mustVerifyToDeposit) return navigate(Routes.DepositAdditionalVerificationPanel, { assetId })
    deposit.begin()
    navigate(Routes.Funding, { assetId, type: 'deposit' })
  }
  const onWithdrawPress = () => {
    trackEvent('Withdraw Asset Pressed', { asset: assetId })
    if (mustVerify) return navigate(Routes.WithdrawalAdditionalVerificationPanel, { isFiat })
    withdrawal.begin()
    navigate(Routes.Funding, { assetId, type: 'withdraw' })
  }
  const onTransferPress = () =>
    navigate(Routes.Transfer, { screen: Routes.TransferAmount, params: { assetName: assetId } })
  const trade = ({ base, quote }: { base: string; quote: string }) => {
    trackEvent('Trade Asset Pressed', { asset: assetId, tradeAssetPairId: base + quote })
    dispatch(setShowTradeTicket(true))
    navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote })
  }

  return {
    fundingLoading: deposit.isLoading || withdrawal.isLoading,
    onDepositPress: deposit.isOffered ? onDepositPress : undefined,
    onWithdrawPress: withdrawal.isOffered ? onWithdrawPress : undefined,
    onTransferPress: !isFuturesRestricted && transferInfo ? onTransferPress : undefined,
    onTradePress: market && !isFiat ? () => trade(market) : undefined,
  }
}
