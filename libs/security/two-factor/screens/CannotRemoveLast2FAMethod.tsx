import { Button } from '@veltra/design/button'
import { Text } from '@veltra/design/text'

interface CannotRemoveLast2FAMethodProps {
  onPressGotIt: () => void
  translations: { text: string; gotItButtonText: string }
}

export const CannotRemoveLast2FAMethod = ({ onPressGotIt, translations }: CannotRemoveLast2FAMethodProps) => (
  <>
    <Text tone="neutral" spacingBottom={6}>
      {translations.text}
    </Text>
    <Button size="lg" text={translations.gotItButtonText} onPress={onPressGotIt} />
  </>
)
