export { DropdownButton, type DropdownButtonProps } from './DropdownButton'
export { useZimDropdownButtonStyles } from './useZimDropdownButtonStyles'
