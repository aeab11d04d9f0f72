import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { setVerificationFlowOrigin } from '@veltra/app-shared/appState/actions'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { CircleIcon } from '@veltra/design/circle-icon'
import { CheckSmall } from '@veltra/design/icons/CheckSmall'
import { CloseSmall } from '@veltra/design/icons/CloseSmall'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useParams } from '@veltra/navigation/useParams'
import { usePreviousRouteName } from '@veltra/navigation/usePreviousRouteName'
import { AbandonPanel } from '@veltra/onboarding/frame/AbandonPanel'
import { useSteps } from '@veltra/onboarding/frame/useSteps'
import { tier2StepsDoneSelector } from '@veltra/onboarding/state/answerSelectors'
import { isExpressApplicantSelector } from '@veltra/onboarding/state/tierSelectors'
import { cancelVerification } from '@veltra/onboarding/state/verificationActions'
import { Tier, tierSelector } from '@veltra/onboarding/tiers'
import { useLeaveVerification } from '@veltra/onboarding/useLeaveVerification'

/** By the keys of their texts. */
const STEPS = {
  'ONBOARDING.PHONE_NUMBER': 'mobile',
  'ONBOARDING.NAME': 'name',
  'ONBOARDING.DATE_OF_BIRTH': 'dob',
  'ONBOARDING.ADDRESS': 'address',
  'ONBOARDING.SSN': 'ssn',
  'ONBOARDING.OCCUPATION': 'occupation',
} as const

type StepKey = keyof typeof STEPS
const isStep = (key: string): key is StepKey => key in STEPS

/** What the user has told, and what is still to tell. */
const StepProgressList = ({ steps = {} }: { steps?: Readonly<Record<string, number>> }) => {
  const { t } = useTranslation()
  const done = useSelector(tier2StepsDoneSelector)
  const keys = Object.keys(steps)
    .filter(isStep)
    .sort((one, other) => steps[one]! - steps[other]!)
  return keys.map(key => {
    const tone = done[STEPS[key]] ? 'positive' : 'neutral'
    const label = key.replace('ONBOARDING.', 'ONBOARDING.VERIFICATION_ABANDON_PANEL.PROGRESS_STEP.')
    return (
      <Layout key={key} horizontal align="center" gap={3} accessible>
        <CircleIcon size="xxs" icon={done[STEPS[key]] ? CheckSmall : CloseSmall} tone={tone} />
        <Layout shrink>
          <Text type="body2" tone={tone}>
            {t(label)}
          </Text>
        </Layout>
      </Layout>
    )
  })
}

/** The last digits of a social security number already stand for the documents that they spare. */
const useSection = () => {
  const { section } = useParams<'VerificationAbandonPanel'>()
  const isExpress = useSelector(isExpressApplicantSelector)
  return usePreviousRouteName() === 'OnboardingSSN' && isExpress ? 'VERIFICATION_TIER_3' : section
}

/** Asks whether the user wants to leave the verification, with all that they have told. */
export const VerificationAbandonPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { intlPrefix } = useParams<'VerificationAbandonPanel'>()
  const currentScreen = usePreviousRouteName()
  const section = useSection()
  const { steps } = useSteps({ intlPrefix, section })
  const sheet = useBottomSheetRef()
  const leaveVerification = useLeaveVerification()
  // These levels let people trade before their documents are in.
  const context = [Tier.Starter, Tier.Express].includes(useSelector(tierSelector)) ? 'TRADING' : undefined
  const text = (key: string) => t(`ONBOARDING.VERIFICATION_ABANDON_PANEL.${section}.${key}`, { context })
  const losesAnswers = section === 'VERIFICATION_TIER_2'

  const resume = () => {
    trackEvent('Onboarding - Abandon Verification: Resume', { currentScreen })
    void sheet.current?.dismiss()
  }
  const leave = () =>
    sheet.current?.leadOn(() => {
      if (losesAnswers) dispatch(cancelVerification())
      trackEvent('Onboarding - Abandon Verification: Exit Now', { currentScreen })
      dispatch(setVerificationFlowOrigin())
      leaveVerification()
    })
  return (
    <AbandonPanel
      bottomSheetRef={sheet}
      headerIllustration={losesAnswers ? undefined : 'verificationUnlock'}
      title={text('TITLE')}
      subtitle={text('SUBTITLE')}
      callToActionTitle={text('CALL_TO_ACTION_LABEL')}
      onCallToAction={resume}
      cancelTitle={text('CANCEL_LABEL')}
      onCancel={leave}
    >
      {losesAnswers && <StepProgressList steps={steps} />}
    </AbandonPanel>
  )
}
