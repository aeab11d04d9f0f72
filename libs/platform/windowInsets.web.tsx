import type { ReactNode } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** The page itself keeps clear of what a phone has at its sides. */
export const useWindowInsets = () => ({ ...useSafeAreaInsets(), left: 0, right: 0 })

/** Browsers draw every screen over the whole window. */
export const PresentedInsets = ({ children }: { presentation: string; children: ReactNode }) => children
