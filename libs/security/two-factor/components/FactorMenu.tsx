/*
 * Offers editing and removal of one second factor behind a button with three dots. The item ids
 * double as the keys that pick the callback, so an id and its key have to change together.
 */
import { useTranslation } from 'react-i18next'
import { ContextMenuButton } from '@veltra/design/context-menu'
import { DotsVertical } from '@veltra/design/icons/DotsVertical'

interface FactorMenuProps {
  /** Of the second factor, for screen readers. */
  name: string
  /**
   * Visible labels of the two entries; the name is heard only in the button's accessibility label.
   */
  translations: { edit: string; remove: string }
  onEdit: () => void
  onRemove: () => void
  testID: string
}

export const FactorMenu = ({ name, translations, onEdit, onRemove, testID }: FactorMenuProps) => {
  const { t } = useTranslation()
  return (
    <ContextMenuButton
      accessibilityLabel={t('Tfa.methodOptions', { name })}
      testID={testID}
      items={[
        { id: 'Edit', label: translations.edit },
        { id: 'Remove', label: translations.remove },
      ]}
      onChange={id => ({ Edit: onEdit, Remove: onRemove })[id]()}
    >
      <DotsVertical size="md" tone="neutral" />
    </ContextMenuButton>
  )
}
