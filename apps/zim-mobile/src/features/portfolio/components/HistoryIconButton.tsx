import { useTranslation } from 'react-i18next'
import { IconButton, type IconButtonProps } from '@veltra/design/icon-button'
import { BackHistory } from '@veltra/design/icons/BackHistory'

interface HistoryIconButtonProps {
  onPress: () => void
  label?: string
  spacingEnd?: IconButtonProps['spacingEnd']
}

/** Leads from the bar of a page to what has happened there. */
export const HistoryIconButton = ({ onPress, label, spacingEnd = 5 }: HistoryIconButtonProps) => (
  <IconButton
    icon={BackHistory}
    tone="neutral"
    emphasis="medium"
    size="sm"
    spacingEnd={spacingEnd}
    accessibilityLabel={useTranslation().t(label ?? 'Portfolio.viewHistory')}
    onPress={onPress}
  />
)
