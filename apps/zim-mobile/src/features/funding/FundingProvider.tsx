import type { ReactNode } from 'react'
import { toCome } from '@veltra/framework/toCome'

/** Holds the funding methods and choices. The first screen waits for it, so it loads them on demand. */
export const FundingProvider = toCome(
  'The funding methods and choices',
  ({ children }: { children: ReactNode }) => children,
)
