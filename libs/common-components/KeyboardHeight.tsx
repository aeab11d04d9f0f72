import { createContext, use, type ReactNode } from 'react'
import { useKeyboardHeight as useMeasuredHeight } from '@veltra/platform/keyboard'

const KeyboardHeightContext = createContext(0)

/** Follows the keyboard once for all screens. */
export const KeyboardHeightProvider = ({ children }: { children: ReactNode }) => (
  <KeyboardHeightContext value={useMeasuredHeight()}>{children}</KeyboardHeightContext>
)

/** In points; 0 while the keyboard is closed. */
export const useKeyboardHeight = () => use(KeyboardHeightContext)
