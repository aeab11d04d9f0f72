import type { ReactNode } from 'react'

export { useSafeAreaInsets as useWindowInsets } from 'react-native-safe-area-context'

/** Browsers draw every screen over the whole window. */
export const PresentedInsets = ({ children }: { presentation: string; children: ReactNode }) => children
