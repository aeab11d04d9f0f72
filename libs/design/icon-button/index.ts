export { IconButton, type IconButtonProps } from './IconButton'
export { useZimIconButtonColors, useZimIconButtonSizes, type IconButtonTone } from './styles'
export { DismissButton } from './DismissButton'
