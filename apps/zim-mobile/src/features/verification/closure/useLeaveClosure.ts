import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'

/** Leaves the closure from either of its screens, with the stack of the verification that holds it. */
export const useLeaveClosure = () => useLeaveFlow(2)
