import type { ReactNode } from 'react'

/** Will hold the funding methods and choices. The first screen waits for it, so it loads them on demand. */
export const FundingProvider = ({ children }: { children: ReactNode }) => children
