import { useTranslation } from 'react-i18next'
import { ContextMenuButton, type ContextMenuButtonProps } from '@veltra/design/context-menu'
import { IconButton } from '@veltra/design/icon-button'
import { DotsHorizontal } from '@veltra/design/icons/DotsHorizontal'

/** The menu at the head of a group. */
export const MoreOptionsButton = <Id extends string>(
  props: Pick<ContextMenuButtonProps<Id>, 'items'> & { onChange: (id: Id) => void },
) => {
  const { t } = useTranslation()
  return (
    <ContextMenuButton {...props} testID="moreOptions">
      <IconButton
        icon={DotsHorizontal}
        emphasis="medium"
        size="xs"
        tone="neutral"
        accessibilityLabel={t('MarketDetails.shared.moreOptions')}
      />
    </ContextMenuButton>
  )
}

interface HistoryMenuProps {
  label: string
  onOpen: () => void
}

/** A menu that only leads to the history. */
export const HistoryMenu = ({ label, onOpen }: HistoryMenuProps) => (
  <MoreOptionsButton items={[{ id: 'history', label }]} onChange={onOpen} />
)
