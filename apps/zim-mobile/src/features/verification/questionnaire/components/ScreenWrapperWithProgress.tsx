import { useTranslation } from 'react-i18next'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Layout } from '@veltra/design/layout'
import { ProgressBar } from '@veltra/design/progress'
import { Screen, type ScreenProps } from '@veltra/design/screen'

type ScreenWrapperWithProgressProps = Omit<ScreenProps, 'header' | 'tone'> & {
  onBack?: () => void
  onClose?: () => void
  currentProgress: number
  totalProgressCount: number
  /** For pages on which the user types. */
  isKeyboardAware?: boolean
}

/** Frames a page of a questionnaire, and shows how far the user has come. */
export const ScreenWrapperWithProgress = ({
  onBack,
  onClose,
  currentProgress,
  totalProgressCount,
  isKeyboardAware = false,
  ...props
}: ScreenWrapperWithProgressProps) => {
  const { t } = useTranslation()
  const Container = isKeyboardAware ? KeyboardAwareScreen : Screen
  const progress = (
    <Layout flex spacingHorizontal={5}>
      <ProgressBar
        min={0}
        max={totalProgressCount}
        value={currentProgress}
        accessibilityLabel={t('ONBOARDING.PROGRESS', { step: currentProgress, total: totalProgressCount })}
      />
    </Layout>
  )
  return (
    <Container
      {...props}
      tone="neutral"
      header={<Screen.NavBar onBack={onBack} onClose={onClose} headerCenter={progress} />}
    />
  )
}
