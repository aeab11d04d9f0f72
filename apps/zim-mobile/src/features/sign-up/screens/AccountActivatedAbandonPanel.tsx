import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useHandleCloseFlow } from '@veltra/navigation/useHandleCloseFlow'
import { useParams } from '@veltra/navigation/useParams'
import { AbandonPanel } from '@veltra/onboarding/frame/AbandonPanel'
import { firstVerificationScreenSelector } from '@veltra/onboarding/state/flagSelectors'

const TEXTS = 'ONBOARDING.ACCOUNT_ACTIVATED.ABANDON_PANEL'

/** Asks whether the new user wants to be verified now or later. */
export const AccountActivatedAbandonPanel = () => {
  const { t } = useTranslation()
  const { goBackTo } = useParams<Routes.AccountActivatedAbandonPanel>()
  const sheet = useBottomSheetRef()
  const closeFlow = useHandleCloseFlow()
  const firstScreen = useSelector(firstVerificationScreenSelector)

  const verify = async () => {
    trackEvent('Onboarding - Activate activated: Begin verification')
    await sheet.current?.dismiss()
    closeFlow()
    navigationService.navigate(Routes.Onboarding, { screen: firstScreen })
  }
  const verifyLater = async () => {
    trackEvent('Onboarding - Activate activated: Verify later')
    await sheet.current?.dismiss()
    if (goBackTo) navigationService.navigate(goBackTo as Routes.Root)
    else closeFlow()
  }
  return (
    <AbandonPanel
      bottomSheetRef={sheet}
      headerIllustration="verificationUnlock"
      title={t(`${TEXTS}.TITLE`)}
      subtitle={t(`${TEXTS}.SUBTITLE`)}
      callToActionTitle={t(`${TEXTS}.CALL_TO_ACTION_LABEL`)}
      onCallToAction={verify}
      cancelTitle={t(`${TEXTS}.CANCEL_LABEL`)}
      onCancel={verifyLater}
    />
  )
}
