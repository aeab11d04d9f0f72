import { useDispatch, useSelector } from 'react-redux'
import { setShowSetUpFundingTfa } from '@veltra/app-shared/appState/actions'
import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useIsFirstScreen } from '@veltra/navigation/useIsFirstScreen'
import { FundingMode } from '@veltra/funding/fundingMode'
import { assetHasMultipleNetworksForFunding } from '@veltra/funding/networks'
import { useQulTransitionDate } from '@veltra/funding/start/qulTransition'
import { startFundingFlow } from '@veltra/funding/start/startFundingFlow'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { openSupportService } from '@veltra/support/openSupportService'
import {
  hasFundingTfaForWithdrawsSelector,
  mainTfaMethodSelector,
} from '@veltra/user-account/tradingProtection'
import { FundingTfaWarningView } from './FundingTfaWarningView'

const openArticle = () =>
  void openSupportService.openArticle(config.VELTRA_SUPPORT_SECURE_2FA_ARTICLE_ID ?? '').catch(recordError)

/** Advises to protect withdrawals by a second factor of their own. Who signs in with one is told once. */
export const FundingTfaWarning = () => {
  const { assetId } = useParams<Routes.FundingTfaWarning>()
  const dispatch = useDispatch()
  const navigation = useNavigation()
  const isFirst = useIsFirstScreen()
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const isProtected = useSelector(hasFundingTfaForWithdrawsSelector)
  const signInMethod = useSelector(mainTfaMethodSelector)
  const qulTransitionDate = useQulTransitionDate()
  const cryptoAssetHasManyNetworks = useParameterizedSelector(assetHasMultipleNetworksForFunding, {
    assetName: assetId,
    fundingMode: FundingMode.Withdraw,
  })

  const goOn = () => {
    const isAcknowledged = !isProtected && signInMethod !== undefined
    if (isAcknowledged) dispatch(setShowSetUpFundingTfa())
    startFundingFlow({
      assetId,
      isFiat,
      action: isAcknowledged ? 'replace' : 'navigate',
      navigation,
      type: FundingMode.Withdraw,
      qulTransitionDate,
      cryptoAssetHasManyNetworks,
    })
  }
  return (
    <FundingTfaWarningView
      onUnderstandPress={goOn}
      onLearnMore={openArticle}
      onClose={isFirst ? () => navigation.navigate(Routes.Root) : undefined}
      onBack={isFirst ? undefined : navigation.goBack}
    />
  )
}
