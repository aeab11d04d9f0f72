import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import type { IllustrationName } from '@veltra/design/illustrations'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { StepScreen } from '@veltra/security/two-factor/components/StepScreen'
import { useCloseFlow } from './SetupFlow'

/** Nothing leads back to the steps of a set-up that is done. */
export const useLeaveForGood = () => {
  const close = useCloseFlow()
  useAndroidBackButton(() => {
    close()
    return true
  })
  return close
}

interface FlowSuccessProps {
  illustration: IllustrationName
  title: string
  text: string
  buttonText: string
  /** Closes the set-up when it is left out. */
  onPress?: () => void
}

export const FlowSuccess = ({ illustration, title, text, buttonText, onPress }: FlowSuccessProps) => {
  const close = useLeaveForGood()
  return (
    <StepScreen
      progress={100}
      onClose={close}
      footer={<Button size="lg" text={buttonText} onPress={onPress ?? close} />}
    >
      <Layout align="center" gap={3}>
        <Illustration name={illustration} spacingBottom={5} />
        <Text type="heading4" textAlign="center" accessibilityRole="header">
          {title}
        </Text>
        <Text type="body2" tone="neutral" textAlign="center">
          {text}
        </Text>
      </Layout>
    </StepScreen>
  )
}
