import type { ReactNode } from 'react'

/** Will report the signs of fraud at sign-in and sign-up. The first screen waits for it, so it starts its kit later. */
export const FraudSdkProvider = ({ children }: { children: ReactNode }) => children
