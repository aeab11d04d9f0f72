import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useBlockBack } from '@veltra/common-components/hooks/useBlockBack'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import { answerOf, type KycAnswer } from '@veltra/onboarding/kyc/answers'
import { onboardingFlowAnswersSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { useKycScreens } from '../../questions/model/useKycScreens'
import { useKycSubmitButton } from '../../questions/submission/useKycSubmitButton'
import { useSubmitKycFlowResult } from '../../questions/submission/useSubmitKycFlowResult'
import { useKycFlowVersion } from '../hooks/useKycFlowVersion'
import { useLeaveWithoutPages } from '../hooks/useLeaveWithoutPages'

const FORM = 'ONBOARDING.KYC_FLOW.FLOW.UK_FINPROM_REMEDIATION'

/** The third choice stands for people who know the markets. */
const getConfirmLabelKey = (answer: KycAnswer | undefined) =>
  `${FORM}.CONFIRM.${answerOf(answer, 'radio')?.selectionIndex === 2 ? 'SOPHISTICATED' : 'HIGH_RISK'}`

/** Says which kind of investor the user has chosen to be, before the exchange is told. */
export const OnboardingKycConfirmView = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const version = useParams<'OnboardingKycConfirm'>()
  const flow = useKycFlowVersion(version)
  const answers = useSelector(onboardingFlowAnswersSelector)?.[version.flowName]
  const screens = useKycScreens(flow)
  const { isButtonLoading, isBusy, submit } = useKycSubmitButton(flow)
  useSubmitKycFlowResult({ currentFlow: flow, onRetry: submit })
  useBlockBack(isBusy || !!screens[0]?.blocking)
  useLeaveWithoutPages(screens.length === 0, 'OnboardingKycConfirmView', version.flowName)
  if (screens.length === 0) return null
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t(`${FORM}.FORM.HEADER`)}
          onBack={isBusy ? undefined : goBack}
          onClose={isBusy ? undefined : () => navigate(config.homeScreen)}
        />
      }
      footer={
        <Button
          text={t(`${FORM}.CONFIRM.CTA`)}
          disabled={isButtonLoading}
          loading={isButtonLoading}
          onPress={submit}
          spacingHorizontal={5}
        />
      }
    >
      <Screen.ScrollView>
        <Layout gap={4} spacingHorizontal={5} spacingVertical={5}>
          <Text type="heading4">{t(`${FORM}.CONFIRM.TITLE`)}</Text>
          <Text type="body1" tone="neutral">
            {t(getConfirmLabelKey(answers?.[flow?.fields[0]?.key ?? '']))}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
