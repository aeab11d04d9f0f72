import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useHandleCloseFlow } from '@veltra/navigation/useHandleCloseFlow'
import { usePreviousRouteName } from '@veltra/navigation/usePreviousRouteName'
import { AbandonPanel } from '@veltra/onboarding/frame/AbandonPanel'
import { resetAccountCreation } from '@veltra/onboarding/state/accountActions'

const TEXTS = 'ONBOARDING.ABANDON_PANEL'

/** Asks whether the user gives up the new account, with all that they have typed. */
export const CreateAccountAbandonPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const currentScreen = usePreviousRouteName()
  const sheet = useBottomSheetRef()
  const closeFlow = useHandleCloseFlow()

  const stay = () => {
    trackEvent('Onboarding - Create account abandon: No', { currentScreen })
    void sheet.current?.dismiss()
  }
  const leave = async () => {
    trackEvent('Onboarding - Create account abandon: Yes', { currentScreen })
    dispatch(resetAccountCreation())
    await sheet.current?.dismiss()
    closeFlow()
  }
  return (
    <AbandonPanel
      bottomSheetRef={sheet}
      headerIllustration="verificationUnlock"
      title={t(`${TEXTS}.TITLE`)}
      subtitle={t(`${TEXTS}.SUBTITLE`)}
      callToActionTitle={t(`${TEXTS}.CALL_TO_ACTION_LABEL`)}
      onCallToAction={stay}
      cancelTitle={t(`${TEXTS}.CANCEL_LABEL`)}
      onCancel={leave}
    />
  )
}
