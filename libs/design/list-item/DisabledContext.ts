import { createContext, use } from 'react'

/** Dims everything in a disabled row alike. */
export const DisabledContext = createContext(false)

export const useIsRowDisabled = () => use(DisabledContext)
