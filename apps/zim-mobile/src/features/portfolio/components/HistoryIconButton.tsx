import { useTranslation } from 'react-i18next'
import { IconButton } from '@veltra/design/icon-button'
import { BackHistory } from '@veltra/design/icons/BackHistory'

/** Leads from the bar of a page to what has happened there. */
export const HistoryIconButton = ({ onPress, label }: { onPress: () => void; label?: string }) => (
  <IconButton
    icon={BackHistory}
    tone="neutral"
    emphasis="medium"
    size="sm"
    spacingEnd={5}
    accessibilityLabel={useTranslation().t(label ?? 'Portfolio.viewHistory')}
    onPress={onPress}
  />
)
