import { useTranslation } from 'react-i18next'
import { Button, type ButtonProps } from '@veltra/design/button'

interface ViewHistoryButtonProps {
  onHistoryPress: () => void
  spacingTop?: ButtonProps['spacingTop']
}

/** Ends a page with the way to all that has happened. */
export const ViewHistoryButton = ({ onHistoryPress, spacingTop = 7 }: ViewHistoryButtonProps) => {
  const { t } = useTranslation()
  return (
    <Button
      emphasis="none"
      size="md"
      spacingTop={spacingTop}
      spacingBottom={7}
      text={t('Portfolio.viewHistory')}
      onPress={onHistoryPress}
    />
  )
}
