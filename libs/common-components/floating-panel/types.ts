import type { ReactNode, Ref } from 'react'
import type { StyleProp, View, ViewStyle } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'

export type PanelPosition = 'tip' | 'full' | 'hidden'

export interface FloatingPanelRef {
  /** A panel that has reached "hidden" calls `onDismiss`. */
  moveTo: (position: PanelPosition) => void
  /** It is on its way to "hidden", or there. */
  isClosing: () => boolean
  scrollToBottom: (isAnimated?: boolean) => void
  /** Scrolls to something that the panel holds, where it can't be seen. */
  reveal: (view: View) => void
}

export interface FloatingPanelOnMoveEvent {
  /** How much of the panel can be seen, in points. */
  nativeEvent: { height: number }
}

export interface FloatingPanelProps {
  ref?: Ref<FloatingPanelRef>
  /** Where the panel rests. iPhones count the free space above it, Android phones its height. */
  stops: readonly number[]
  initialPosition?: PanelPosition
  minContentSpace?: number
  style?: StyleProp<ViewStyle>
  onDismiss?: () => void
  onMove?: (event: FloatingPanelOnMoveEvent) => void
  /** Stays above the scrolling content. */
  header?: ReactNode
  /** Stays below the scrolling content. */
  footer?: ReactNode
  /** A colour, or a key of the palettes. */
  backgroundColor?: string
  hasBlur?: boolean
  noHandle?: boolean
  nonScrolling?: boolean
  disableBackdropTap?: boolean
  /** What the panel doesn't cover stays bright, and in reach. */
  isModeless?: boolean
  disableUserDragging?: boolean
  androidMarginTop?: number
  androidKeyboardShouldPersistTaps?: 'always' | 'never' | 'handled'
  androidKeyboardDismissMode?: 'none' | 'on-drag'
  androidHasFooterAndKeyboard?: boolean
  iosNoSafeBottomPadding?: boolean
  iosDisableSafeBottomPaddingForKeyboard?: boolean
  iosDisableNativeKeyboardDetection?: boolean
  /** Fades the panel. */
  visibilityAnimated?: SharedValue<number>
  accessibilityLabel?: string
  children?: ReactNode
}
