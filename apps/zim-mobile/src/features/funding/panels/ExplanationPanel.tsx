import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** What a detail of a bank transfer is. */
export const ExplanationPanel = () => {
  const { title, explanation } = useParams<Routes.ExplanationPanel>()
  return (
    <BottomSheet title={title}>
      <Text type="body2" tone="neutral" textAlign="center">
        {explanation}
      </Text>
    </BottomSheet>
  )
}
