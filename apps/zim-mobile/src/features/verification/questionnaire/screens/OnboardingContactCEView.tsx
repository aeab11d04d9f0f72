import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { recordError } from '@veltra/app-shared/recordError'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useParams } from '@veltra/navigation/useParams'
import { kycFlowWithNameSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { openZendesk } from '@veltra/support/chat/actions'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { OnboardingInfo } from '../components/OnboardingInfo'
import { useCloseFlow, usePutOffOnLeave } from '../hooks/useCloseFlow'

const TEXTS = 'ONBOARDING.KYC_FLOW.CONTACT_CE'

/** Only people can help with this flow. */
export const OnboardingContactCEView = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { flowName } = useParams<'OnboardingContactCE'>()
  const flow = useParameterizedSelector(kycFlowWithNameSelector, { flowName })
  const close = useCloseFlow(flow)
  usePutOffOnLeave(flow)
  useAndroidBackButton(() => true)
  const callSupport = () => void openInAppBrowser('phoneSupport').catch(recordError)
  return (
    <OnboardingInfo
      leftAligned
      image="verificationUnlock"
      title={t(`${TEXTS}.TITLE`)}
      noteKey={`${TEXTS}.PARAGRAPH`}
      buttonText={t(`${TEXTS}.PRIMARY_CTA`)}
      onButtonPress={() => dispatch(openZendesk())}
      secondaryButton={
        <Text type="label1" tone="brand" textAlign="center" role="link" onPress={callSupport}>
          {t(`${TEXTS}.SECONDARY_CTA`)}
        </Text>
      }
      onClosePress={close}
    />
  )
}
