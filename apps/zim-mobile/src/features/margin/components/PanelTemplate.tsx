import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface PanelTemplateProps {
  title: string
  subtitle: string
  /** Without it the panel has no such button. Each button closes the panel first. */
  primaryButtonTitle?: string
  onPrimaryButtonPress?: () => void
  secondaryButtonTitle?: string
  onSecondaryButtonPress?: () => void
}

/** A panel that answers one question, and may lead on. */
export const PanelTemplate = ({
  title,
  subtitle,
  primaryButtonTitle,
  onPrimaryButtonPress,
  secondaryButtonTitle,
  onSecondaryButtonPress,
}: PanelTemplateProps) => {
  const sheet = useBottomSheetRef()
  const closeAndRun =
    (action = () => {}) =>
    () =>
      sheet.current?.leadOn(action)
  return (
    <BottomSheet ref={sheet} title={title}>
      <Text type="body1" tone="neutral" textAlign="center">
        {subtitle}
      </Text>
      {(primaryButtonTitle || secondaryButtonTitle) && (
        <Layout gap={4} spacingTop={6}>
          {primaryButtonTitle && (
            <Button text={primaryButtonTitle} onPress={closeAndRun(onPrimaryButtonPress)} />
          )}
          {secondaryButtonTitle && (
            <Button
              emphasis="medium"
              tone="negative"
              text={secondaryButtonTitle}
              onPress={closeAndRun(onSecondaryButtonPress)}
            />
          )}
        </Layout>
      )}
    </BottomSheet>
  )
}
