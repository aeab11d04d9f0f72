/*
 * Frames one step of a set-up flow: a navigation bar, the step's own content in a scroll view and
 * a footer under it. The caller gives the progress as a percentage, which the bar draws as it is,
 * while its accessibility label speaks of a step number. Without a percentage there is no bar.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { ProgressBar } from '@veltra/design/progress'
import { Screen } from '@veltra/design/screen'

interface StepScreenProps {
  /** How far the user has come, of 100. */
  progress?: number
  /**
   * Without it, a blank 52 wide stands in, but just where a progress bar is shown.
   */
  onBack?: () => void
  onClose?: () => void
  footer: ReactNode
  children: ReactNode
}

const STEPS = 3

const Progress = ({ value }: { value: number }) => {
  const { t } = useTranslation()
  // The percentage becomes the nearest step for the label: 66 gives 1.98, so step 2 of 3. Values
  // under about 17 give step 0.
  const step = Math.round((value / 100) * STEPS)
  return (
    <View style={styles.progress}>
      <ProgressBar value={value} accessibilityLabel={t('ONBOARDING.PROGRESS', { step, total: STEPS })} />
    </View>
  )
}

/** One of the steps in which a second factor is set up. */
export const StepScreen = ({ progress, onBack, onClose, footer, children }: StepScreenProps) => (
  <KeyboardAwareScreen
    scrollable
    header={
      <Screen.NavBar
        onBack={onBack}
        onClose={onClose}
        headerLeft={!onBack && progress !== undefined && <View style={styles.control} />}
        headerCenter={progress !== undefined && <Progress value={progress} />}
        headerRight={!onClose && <View style={styles.control} />}
      />
    }
    footer={<Layout spacingHorizontal={5}>{footer}</Layout>}
  >
    <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="always">
      {children}
    </Screen.ScrollView>
  </KeyboardAwareScreen>
)

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5] },
  progress: { flex: 1 },
  /** Keeps the bar in the middle. */
  control: { width: 52 },
})
