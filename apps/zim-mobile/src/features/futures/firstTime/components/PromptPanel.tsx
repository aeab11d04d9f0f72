import type { Ref } from 'react'
import { BottomSheet, type BottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button, type ButtonProps } from '@veltra/design/button'
import { Text } from '@veltra/design/text'

interface PromptPanelProps {
  ref?: Ref<BottomSheetRef>
  title: string
  description: string
  button: Pick<ButtonProps, 'text' | 'emphasis' | 'onPress'>
  onDismiss?: () => void
}

/** Suggests one step. */
export const PromptPanel = ({ ref, title, description, button, onDismiss }: PromptPanelProps) => (
  <BottomSheet ref={ref} title={title} onDismiss={onDismiss}>
    <Text type="body1" tone="neutral" textAlign="center" spacingBottom={6}>
      {description}
    </Text>
    <Button {...button} />
  </BottomSheet>
)
