export { FloatingPanel, FloatingPanelContext } from './FloatingPanel'
export { FloatingPanelPanHandle } from './FloatingPanelPanHandle'
export {
  NaturalFloatingPanel,
  type NaturalFloatingPanelProps,
  type NaturalFloatingPanelRef,
} from './NaturalFloatingPanel'
export { onFloatingPanelDismiss } from './onFloatingPanelDismiss'
export type { FloatingPanelOnMoveEvent, FloatingPanelProps, FloatingPanelRef, PanelPosition } from './types'
