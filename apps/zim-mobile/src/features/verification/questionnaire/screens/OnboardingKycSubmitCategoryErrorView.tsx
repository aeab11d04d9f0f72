import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import { getFlowScreen } from '@veltra/onboarding/kyc/getStartKycFlowScreen'
import { kycFlowWithNameSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { kycTradingStateSelector } from '@veltra/onboarding/ukFinProm/tradingState'
import { flowFieldTranslationKey } from '../../questions/model/translationKeys'
import { useKycScreens } from '../../questions/model/useKycScreens'
import { GuideToRisks } from '../components/investorNotices'
import { KycAssessmentReviewItem } from '../components/KycAssessmentReviewItem'
import { useLeaveWithoutPages } from '../hooks/useLeaveWithoutPages'

/** Shows which answers of a test were wrong, and offers another try as long as there is one. */
export const OnboardingKycSubmitCategoryErrorView = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const {
    flowName,
    remainingAttemptCount,
    kycSubmissionCategories = [],
  } = useParams<'OnboardingKycSubmitCategoryError'>()
  const flow = useSelectorSnapshot(kycFlowWithNameSelector, { flowName })
  // The exchange tells only later that the next try is the last one, or that there is none.
  const current = useParameterizedSelector(kycFlowWithNameSelector, { flowName }) ?? flow
  const isLocked = useSelector(kycTradingStateSelector) === 'locked'
  const isEmpty = useKycScreens(flow).length === 0
  useLeaveWithoutPages(isEmpty, 'OnboardingKycSubmitCategoryErrorView', flowName)
  if (isEmpty) return null

  const isOver = remainingAttemptCount === 0 || isLocked
  const goHome = () => navigate(config.homeScreen)
  const retake = () => current && navigate(Routes.Onboarding, getFlowScreen(current))
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('ONBOARDING.KYC_FLOW.FLOW.POST_T2.FORM.HEADER')}
          onClose={flow?.blocking ? undefined : goHome}
        />
      }
      footer={
        <Button
          text={t(`ONBOARDING.KYC_FLOW.${isOver ? 'CONTINUE' : 'RETAKE'}`)}
          onPress={isOver ? goHome : retake}
          spacingHorizontal={5}
        />
      }
    >
      <Screen.ScrollView>
        <Layout gap={4} spacingHorizontal={5} spacingVertical={5}>
          <Text type="heading4">{t('ONBOARDING.KYC_FLOW.TOO_MANY_QUESTIONS_INCORRECTLY')}</Text>
          {isOver && (
            <Text type="body1" tone="neutral">
              {t('ONBOARDING.KYC_FLOW.YOU_CAN_RETAKE_AFTER_24')}
            </Text>
          )}
          {kycSubmissionCategories.map(({ text, isCorrectAnswer }) => (
            <KycAssessmentReviewItem
              key={text}
              text={t(flowFieldTranslationKey(text))}
              correct={isCorrectAnswer}
            />
          ))}
          <GuideToRisks />
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
