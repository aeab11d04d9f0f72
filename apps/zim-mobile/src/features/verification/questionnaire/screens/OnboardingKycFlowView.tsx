import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useBlockBack } from '@veltra/common-components/hooks/useBlockBack'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { isUKFinPromFlow } from '@veltra/onboarding/kyc/flowKinds'
import { kycFieldsContainInput } from '@veltra/onboarding/kyc/fieldTypes'
import { FlowField } from '../../questions/fields/FlowField'
import { DoubleCheckNotification } from '../components/investorNotices'
import { ScreenWrapperWithProgress } from '../components/ScreenWrapperWithProgress'
import { getProgress, hasNextButton } from '../hooks/pages'
import { useCloseFlow } from '../hooks/useCloseFlow'
import { useFlowPage } from '../hooks/useFlowPage'
import { useLeaveWithoutPages } from '../hooks/useLeaveWithoutPages'

/** A page of a questionnaire. Each is a screen of its own, so that back leads to the one before. */
export const OnboardingKycFlowView = () => {
  const { t } = useTranslation()
  const { flowName, screenIndex, editAnswerMode } = useParams<'OnboardingKycFlow'>()
  const { flow, page, pageCount, isBlocking, isButtonLoading, isBusy, goOn } = useFlowPage()
  const { goBack } = useNavigation()
  const close = useCloseFlow(flow)
  const isHeld = isBlocking && screenIndex === 0
  useBlockBack(isHeld || isBusy)
  useLeaveWithoutPages(pageCount === 0, 'OnboardingKycFlowView', flowName)
  if (!flow || pageCount === 0) return null

  const isUK = isUKFinPromFlow(flow.name, flow.title)
  const buttonText = t(`ONBOARDING.KYC_FLOW.${editAnswerMode ? 'CONFIRM' : isUK ? 'CONTINUE' : 'NEXT'}`)
  const { current, total } = getProgress(flow, pageCount, screenIndex)
  const hasButton = !!page && hasNextButton(page)
  return (
    <ScreenWrapperWithProgress
      scrollable
      isKeyboardAware={!!page && kycFieldsContainInput(page.fields)}
      currentProgress={current}
      totalProgressCount={total}
      onBack={isHeld || isBusy ? undefined : goBack}
      onClose={isBlocking || isBusy ? undefined : close}
      footer={
        hasButton && (
          <Button
            text={buttonText}
            accessibilityLabel={buttonText}
            disabled={page.shouldDisableNextButton || isButtonLoading}
            loading={isButtonLoading}
            onPress={goOn}
            spacingHorizontal={5}
          />
        )
      }
    >
      <Screen.ScrollView
        contentContainerStyle={styles.content}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        <Layout gap={7} spacingHorizontal={5} spacingVertical={5}>
          {page?.fields.map(field => (
            <FlowField
              key={field.key}
              field={field}
              flowName={flow.name}
              context={flow.context}
              onNext={hasButton ? undefined : goOn}
            />
          ))}
          {page?.shouldShowDoubleCheckNotification && <DoubleCheckNotification />}
        </Layout>
      </Screen.ScrollView>
    </ScreenWrapperWithProgress>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
