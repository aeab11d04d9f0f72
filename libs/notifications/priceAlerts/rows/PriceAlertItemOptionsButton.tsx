/*
 * Shows a three-dot button that opens a context menu with the given entries and reports the chosen
 * one through onChange.
 */
import { useTranslation } from 'react-i18next'
import { ContextMenuButton, type ContextMenuButtonItem } from '@veltra/design/context-menu'
import { IconButton } from '@veltra/design/icon-button'
import { DotsVertical } from '@veltra/design/icons/DotsVertical'

/**
 * Id is inferred from the caller's entries, so onChange takes just those ids, such as "edit" or
 * "delete".
 */
interface PriceAlertItemOptionsButtonProps<Id extends string> {
  items: readonly ContextMenuButtonItem<Id>[]
  onChange: (id: Id) => void
}

export const PriceAlertItemOptionsButton = <Id extends string>(
  props: PriceAlertItemOptionsButtonProps<Id>,
) => {
  const { t } = useTranslation()
  return (
    <ContextMenuButton {...props} testID="moreOptions">
      <IconButton
        icon={DotsVertical}
        emphasis="none"
        size="sm"
        tone="neutral"
        accessibilityLabel={t('priceAlerts.contextMenu.open')}
        spacingStart={4}
        spacingVertical={3}
      />
    </ContextMenuButton>
  )
}
