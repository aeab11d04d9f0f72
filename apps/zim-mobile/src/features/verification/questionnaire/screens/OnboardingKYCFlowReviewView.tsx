import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { numberWriterSelector } from '@veltra/app-shared/formatting/selectors'
import { useBlockBack } from '@veltra/common-components/hooks/useBlockBack'
import { Button } from '@veltra/design/button'
import { isConsumer } from '@veltra/design/flavour'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import type { KycScreen } from '@veltra/onboarding/kyc/screen'
import { flowFieldTranslationKey } from '../../questions/model/translationKeys'
import { useKycScreens } from '../../questions/model/useKycScreens'
import { useKycSubmitButton } from '../../questions/submission/useKycSubmitButton'
import { useSubmitKycFlowResult } from '../../questions/submission/useSubmitKycFlowResult'
import { KycReviewRowItem } from '../components/KycReviewRowItem'
import { ScreenWrapperWithProgress } from '../components/ScreenWrapperWithProgress'
import { describeAnswer } from '../hooks/describeAnswer'
import { findUnfinished } from '../hooks/pages'
import { useKycFlowVersion } from '../hooks/useKycFlowVersion'
import { useLeaveWithoutPages } from '../hooks/useLeaveWithoutPages'

/** All answers before they are sent. Each can still be changed. */
export const OnboardingKYCFlowReviewView = () => {
  const { t } = useTranslation()
  const writeNumber = useSelector(numberWriterSelector)
  const { navigate, goBack } = useNavigation()
  const version = useParams<'OnboardingKycFlowReview'>()
  const flow = useKycFlowVersion(version)
  const screens = useKycScreens(flow)
  const { isButtonLoading, isBusy, submit } = useKycSubmitButton(flow)
  const edit = (screenIndex: number) =>
    navigate('OnboardingKycFlow', { ...version, screenIndex, editAnswerMode: true })
  const send = () => {
    const unfinished = findUnfinished(screens)
    if (unfinished < 0) submit()
    else edit(unfinished)
  }
  useSubmitKycFlowResult({ currentFlow: flow, onRetry: submit })
  useBlockBack(isBusy)
  useLeaveWithoutPages(screens.length === 0, 'OnboardingKYCFlowReviewView', version.flowName)
  if (screens.length === 0) return null

  const toRow = ({ screenName, fields: [field] }: KycScreen, index: number) => (
    <KycReviewRowItem
      key={screenName}
      questionText={t(flowFieldTranslationKey(field?.key, 'LABEL_SHORT'))}
      answerText={field ? describeAnswer(field, { t, writeNumber }) : ''}
      index={index}
      onPress={edit}
      showDivider={isConsumer && index < screens.length - 1}
    />
  )
  return (
    <ScreenWrapperWithProgress
      scrollable
      currentProgress={screens.length}
      totalProgressCount={screens.length + 1}
      onBack={isBusy ? undefined : goBack}
      onClose={isBusy || screens[0]?.blocking ? undefined : () => navigate(config.homeScreen)}
      footer={
        <Button
          text={t('ONBOARDING.KYC_FLOW.SUBMIT')}
          accessibilityLabel={t('ONBOARDING.KYC_FLOW.SUBMIT')}
          disabled={screens[0]?.shouldDisableNextButton || isButtonLoading}
          loading={isButtonLoading}
          onPress={send}
          spacingHorizontal={5}
        />
      }
    >
      <Screen.ScrollView>
        <Layout gap={3} spacingHorizontal={5} spacingVertical={5}>
          <Text type="heading4">{t('ONBOARDING.KYC_FLOW.REVIEW_SELECTIONS')}</Text>
          <Text type="body2" tone="neutral">
            {t('ONBOARDING.KYC_FLOW.ANSWERS_DETERMINE_ELIGIBILITY')}
          </Text>
        </Layout>
        {screens.map(toRow)}
      </Screen.ScrollView>
    </ScreenWrapperWithProgress>
  )
}
