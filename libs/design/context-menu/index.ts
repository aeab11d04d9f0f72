export type { ContextMenuButtonItem } from './choice'
export { ContextMenuButton, type ContextMenuButtonProps } from './ContextMenuButton'
