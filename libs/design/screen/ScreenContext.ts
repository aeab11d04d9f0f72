import { createContext, use } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import type { LiveNumber } from '@veltra/platform/liveNumber'
import type { ScreenTone } from './colors'

export const ScreenContext = createContext<{ tone: ScreenTone } | undefined>(undefined)

/** Where the keyboard is. The live numbers follow it as it moves. */
export type KeyboardValues = {
  keyboardHeight?: number
  /** Minus the keyboard's height while it is open. */
  animatedKeyboardHeight?: LiveNumber
  animatedKeyboardProgress?: LiveNumber
}

export type ScreenScrollable = KeyboardValues & {
  scrollPosition: LiveNumber
  /** What the header and the footer cover of the content, in points. */
  topInset: number
  bottomInset: number
  onFooterLayout: (event: LayoutChangeEvent) => void
  /** Given to the containers in place of handlers of their own. */
  onLayout: () => void
  onContentSizeChange: () => void
}

export const ScreenScrollableContext = createContext<ScreenScrollable | undefined>(undefined)

export const useScreenScrollable = () => {
  const context = use(ScreenScrollableContext)
  if (!context) throw new Error('Must be used inside <Screen scrollable>')
  return context
}
