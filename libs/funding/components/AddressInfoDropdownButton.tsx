/*
 * Draws a button with three dots that opens a menu to view, edit or delete a saved address. It
 * acts on nothing itself: the id of the picked item goes to `onSelect`, and the owner of that
 * callback does the work.
 */
import { useTranslation } from 'react-i18next'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { ContextMenuButton } from '@veltra/design/context-menu'
import { IconButton } from '@veltra/design/icon-button'
import { DotsHorizontal } from '@veltra/design/icons/DotsHorizontal'
import { Edit } from '@veltra/design/icons/Edit'
import { SearchPlus } from '@veltra/design/icons/SearchPlus'
import { Trash } from '@veltra/design/icons/Trash'

/**
 * The values serve as the ids of the menu items, so what the menu reports can be used directly as
 * a key to a handler.
 */
export enum AddressInfoDropdownButtonMenuOption {
  View = 'View',
  Edit = 'Edit',
  Delete = 'Delete',
}

/**
 * `Edit` gets another name here because the icon imported above already holds it in this module.
 */
const { View, Edit: EditOption, Delete } = AddressInfoDropdownButtonMenuOption

interface AddressInfoDropdownButtonProps {
  onSelect: (option: AddressInfoDropdownButtonMenuOption) => void
}

/** What can be done with a saved address. */
export const AddressInfoDropdownButton = ({ onSelect }: AddressInfoDropdownButtonProps) => {
  const { t } = useTranslation()
  return (
    <ContextMenuButton
      items={[
        { id: View, label: t('Funding.viewFullAddress'), icon: SearchPlus },
        { id: EditOption, label: t('Funding.editAddress.editAddressTitle'), icon: Edit },
        { id: Delete, label: t('Funding.deleteAddress'), icon: Trash },
      ]}
      onChange={onSelect}
      accessibilityLabel={t('Funding.addressOptions')}
      testID={addTestID('withdrawAddressMoreOptions')}
    >
      <IconButton icon={DotsHorizontal} size="sm" tone="neutral" emphasis="medium" />
    </ContextMenuButton>
  )
}
