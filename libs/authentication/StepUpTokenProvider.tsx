import type { ReactNode } from 'react'

/** Will hold the token by which a second factor counts for several requests in a row. */
export const StepUpTokenProvider = ({ children }: { children: ReactNode }) => children
