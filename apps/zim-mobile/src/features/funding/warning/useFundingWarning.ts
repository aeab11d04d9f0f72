import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAssetDepositMethods, loadDepositLimits } from '@veltra/funding/deposits/actions'
import {
  generatedDepositMethodsForAssetSelector,
  selectedCryptoMethodSelector,
} from '@veltra/funding/deposits/selectors'
import { shouldDisplayReferenceWarning } from '@veltra/funding/details/referenceHelp'
import { useIsFirstScreen } from '@veltra/navigation/useIsFirstScreen'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useIsAssetHasFundingMethods } from '@veltra/funding/sdk/methodQueries'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { loadAllWithdrawalMethods, loadWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { withdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import type { FundingWarningViewProps } from './FundingWarningView'

const areWithdrawalMethodsLoadingSelector = (state: RootState) =>
  [loadAllWithdrawalMethods, loadWithdrawalMethods].some(load => getLoading(state, load).running > 0)

const haveWithdrawalMethodsFailedSelector = (state: RootState) =>
  [loadAllWithdrawalMethods, loadWithdrawalMethods].some(load => getLoading(state, load).hasFailed)

/** Loads what the screen needs, and leads on from it. */
export const useFundingWarning = (): FundingWarningViewProps => {
  const params = useParams<Routes.FundingWarning>()
  const { assetId, type } = params
  const ofAsset = { assetName: assetId }
  const isDeposit = type === FundingMode.Deposit
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const isFirst = useIsFirstScreen()

  const isFiat = useParameterizedSelector(isFiatAssetSelector, ofAsset)
  const cryptoMethod = useParameterizedSelector(selectedCryptoMethodSelector, ofAsset)
  const [depositMethod] = useParameterizedSelector(generatedDepositMethodsForAssetSelector, ofAsset)
  const hasMethods = useParameterizedSelector(withdrawalMethodsSelector, ofAsset).length > 0
  const isLoading = useSelector(areWithdrawalMethodsLoadingSelector)
  const hasFailed = useSelector(haveWithdrawalMethodsFailedSelector)
  // The address that follows is the one of the app's choice.
  const sdkMethod = useSDKMethodOfScreen({ assetId, mode: type })
  const asset = useIsAssetHasFundingMethods({ mode: type, asset: assetId })

  const handleLoadWithdrawalMethods = () => dispatch(loadWithdrawalMethods(assetId))
  useEffectOnce(() => {
    if (!isDeposit) return void handleLoadWithdrawalMethods()
    dispatch(loadDepositLimits(assetId))
    if (!cryptoMethod) dispatch(loadAssetDepositMethods(assetId))
  })

  const navigateToAddress = () => {
    trackEvent('Understand Need to Know Pressed')
    if (!isDeposit) return navigate(Routes.WithdrawalAmount, params)
    if (!isFiat) return navigate(Routes.CryptoAddress, params)
    dispatch(loadAssetDepositMethods(assetId))
    navigate(Routes.BankDetails, params)
  }
  return {
    assetId,
    type,
    onClose: isFirst ? () => navigate(Routes.Root) : undefined,
    onUnderstandPress: navigateToAddress,
    onLoadWithdrawalMethods: handleLoadWithdrawalMethods,
    isFiat,
    network: sdkMethod ? sdkMethod.crypto?.networkName : cryptoMethod?.deposit_network_info?.network,
    withdrawalMethodsLoading: !isDeposit && isLoading,
    noWithdrawalMethods: !isDeposit && !hasMethods && hasFailed,
    disableCta: asset.data !== true,
    shouldDisplayReferenceWarning: shouldDisplayReferenceWarning(depositMethod, assetId, t),
    onLoadAssets: asset.isError ? () => void asset.refetch() : undefined,
  }
}
