import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { TierBucket } from '@veltra/api/enumerations'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { closeThen, SHEET_IS_GONE_IN_MS } from '@veltra/navigation/closeThen'
import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'
import { AbandonPanel } from '@veltra/onboarding/frame/AbandonPanel'
import { convertAccountToCorporateSelector } from '@veltra/onboarding/state/tierSelectors'
import {
  convertAccountToCorporate,
  convertAccountToCorporateReset,
} from '@veltra/onboarding/state/verificationActions'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'

const TEXTS = 'ONBOARDING.ACCOUNT_ACTIVATED.VERIFY_AS_BUSINESS_PANEL'
const INTERSTITIAL = 'Onboarding - Business verification interstitial'
const PANEL = 'Account Activated - Verify As Business Panel'

const openPage = () =>
  void openInAppBrowser('verify', { utm_source: 'trade-app', tier: TierBucket.Zim }).catch(recordError)

/** Makes the account that of a business, which is verified on the exchange's site. */
export const VerifyAsBusinessPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const sheet = useBottomSheetRef()
  const closeFlow = useLeaveFlow()
  const { success, error, loading } = useSelector(convertAccountToCorporateSelector)
  useBlockScreenWhileLoading(loading)

  const finish = useEffectEvent(() => {
    trackEvent(`${PANEL} - Conversion to business complete`)
    dispatch(convertAccountToCorporateReset())
    sheet.current?.leadOn(() => closeThen(closeFlow, openPage, SHEET_IS_GONE_IN_MS))
  })
  useEffect(() => {
    if (success) finish()
  }, [success])

  const tellFailure = useEffectEvent(() => {
    trackEvent(`${PANEL} - Continue with business Failed`, { error })
    // Otherwise the next failure would change nothing, and go unseen.
    dispatch(convertAccountToCorporateReset())
    void showDialog({ title: t(`${TEXTS}.ERROR.GENERIC_TITLE`), message: t(`${TEXTS}.ERROR.GENERIC`) })
  })
  useEffect(() => {
    if (error) tellFailure()
  }, [error])

  return (
    <AbandonPanel
      bottomSheetRef={sheet}
      title={t(`${TEXTS}.TITLE`)}
      subtitle={t(`${TEXTS}.SUBTITLE`)}
      callToActionTitle={t(`${TEXTS}.CALL_TO_ACTION_LABEL`)}
      callToActionDisabled={loading}
      onCallToAction={() => {
        trackEvent(`${INTERSTITIAL}: Continue`)
        dispatch(convertAccountToCorporate())
      }}
      cancelTitle={t(`${TEXTS}.CANCEL_LABEL`)}
      onCancel={() => {
        trackEvent(`${INTERSTITIAL}: Back`)
        void sheet.current?.dismiss()
      }}
    />
  )
}
