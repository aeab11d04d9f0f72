import type { ReactNode } from 'react'

/** Browsers move their content above the keyboard by themselves. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => children
