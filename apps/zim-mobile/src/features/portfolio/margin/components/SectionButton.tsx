import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Container } from '@veltra/design/container'

interface SectionButtonProps {
  /** The key of its text. */
  text: string
  onPress: () => void
}

/** Ends the card of a section with the way to more of it. */
export const SectionButton = ({ text, onPress }: SectionButtonProps) => {
  const { t } = useTranslation()
  return (
    <Container.Bottom paddingSize="md" spacingHorizontal={3}>
      <Button emphasis="medium" tone="neutral" size="md" text={t(text)} onPress={onPress} />
    </Container.Bottom>
  )
}
