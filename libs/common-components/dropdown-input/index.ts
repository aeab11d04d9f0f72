export { DropdownInput, type DropdownInputProps } from './DropdownInput'
export { DropdownInputItem, type DropdownInputItemProps, type DropdownOption } from './DropdownInputItem'
export { DropdownMenu, type DropdownMenuProps } from './DropdownMenu'
