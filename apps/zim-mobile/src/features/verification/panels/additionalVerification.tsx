import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { setVerificationFlowOrigin } from '@veltra/app-shared/appState/actions'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import '@veltra/earn/routes'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import '@veltra/funding/routes'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { AbandonPanel } from '@veltra/onboarding/frame/AbandonPanel'
import {
  mapVerificationStatusToSubtitleTextKey,
  mapVerificationStatusToTitleTextKey,
  nameStatus,
} from './statusTexts'
import { useVerifyPanel } from './useVerifyPanel'
import { VerifyFirstPanel } from './VerifyFirstPanel'

// What users see who want to do something for which the exchange doesn't know enough of them yet.

const WITHDRAWAL = 'ONBOARDING.WITHDRAWAL_ADDITIONAL_VERIFICATION_PANEL'
const STAKING = 'ONBOARDING.STAKING_ADDITIONAL_VERIFICATION'
const PLAID = 'ONBOARDING.FTUE.plaidVerification'

export const DepositAdditionalVerificationPanel = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.DepositAdditionalVerificationPanel>()
  const panel = useVerifyPanel()
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  return (
    <VerifyFirstPanel
      title={t(mapVerificationStatusToTitleTextKey(isFiat, panel.status))}
      text={t(mapVerificationStatusToSubtitleTextKey(isFiat, panel.status))}
      panel={panel}
    />
  )
}

export const WithdrawalAdditionalVerificationPanel = () => {
  const { t } = useTranslation()
  const { isFiat } = useParams<Routes.WithdrawalAdditionalVerificationPanel>()
  return (
    <VerifyFirstPanel
      title={t(`${WITHDRAWAL}.TITLE${isFiat ? '_FIAT' : ''}`)}
      text={t(`${WITHDRAWAL}.SUBTITLE`)}
      panel={useVerifyPanel()}
    />
  )
}

export const StakingAdditionalVerificationPanel = () => {
  const { t } = useTranslation()
  const { isOffChain } = useParams<Routes.StakingAdditionalVerificationPanel>()
  const { sheet, status, buttonTitle, verify, close } = useVerifyPanel()
  return (
    <AbandonPanel
      bottomSheetRef={sheet}
      title={t(`${STAKING}.${isOffChain ? 'OFF_CHAIN_TITLE' : 'TITLE'}`)}
      subtitle={t(`${STAKING}.SUBTITLE.${nameStatus(status).toUpperCase()}`)}
      callToActionTitle={buttonTitle}
      onCallToAction={verify}
      cancelTitle={t('ONBOARDING.DepositAdditionalVerification.verifyLater')}
      onCancel={close}
    />
  )
}

/** Who can't link a bank yet may still deposit in another way. */
export const PlaidAdditionalVerificationPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { sheet, verify } = useVerifyPanel()

  const begin = () => {
    dispatch(setVerificationFlowOrigin('ftue'))
    trackEvent('Begin T3 verification - FTUE banner')
    verify()
  }
  return (
    <AbandonPanel
      bottomSheetRef={sheet}
      headerIllustration="deposit"
      title={t(`${PLAID}.title`)}
      subtitle={t(`${PLAID}.subtitle`)}
      callToActionTitle={t(`${PLAID}.ctaPrimary`)}
      onCallToAction={begin}
      cancelTitle={t(`${PLAID}.ctaSecondary`)}
      cancelButtonTone="primary"
      onCancel={() => sheet.current?.leadTo(Routes.Funding, { type: 'deposit' })}
    />
  )
}
