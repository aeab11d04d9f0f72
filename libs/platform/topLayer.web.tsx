import type { ReactNode } from 'react'

/** A browser draws what comes last above all else. */
export const TopLayer = ({ children }: { isModal?: boolean; children: ReactNode }) => children
