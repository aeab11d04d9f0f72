import type { ReactNode } from 'react'
import { toCome } from '@veltra/framework/toCome'

/** Holds the token by which a second factor counts for several requests in a row. */
export const StepUpTokenProvider = toCome(
  'The token of a second factor',
  ({ children }: { children: ReactNode }) => children,
)
