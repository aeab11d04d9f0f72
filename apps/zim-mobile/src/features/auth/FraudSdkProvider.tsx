import type { ReactNode } from 'react'
import { toCome } from '@veltra/framework/toCome'

/** Reports the signs of fraud at sign-in and sign-up. The first screen waits for it, so it starts its work later. */
export const FraudSdkProvider = toCome(
  'The signs of fraud, collected',
  ({ children }: { children: ReactNode }) => children,
)
