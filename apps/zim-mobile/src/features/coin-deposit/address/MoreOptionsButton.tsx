import { useTranslation } from 'react-i18next'
import { ContextMenuButton, type ContextMenuButtonProps } from '@veltra/design/context-menu'
import { IconButton } from '@veltra/design/icon-button'
import { DotsHorizontal } from '@veltra/design/icons/DotsHorizontal'

interface MoreOptionsButtonProps<Id extends string> {
  items: ContextMenuButtonProps<Id>['items']
  onSelect: (id: Id) => void
}

/** Holds what else can be done with an address or an invoice. */
export const MoreOptionsButton = <Id extends string>({ items, onSelect }: MoreOptionsButtonProps<Id>) => {
  const { t } = useTranslation()
  return (
    <ContextMenuButton
      testID="depositMoreOptions"
      accessibilityLabel={t('Shared.options')}
      items={items}
      onChange={onSelect}
    >
      <IconButton size="sm" tone="neutral" emphasis="medium" icon={DotsHorizontal} />
    </ContextMenuButton>
  )
}
