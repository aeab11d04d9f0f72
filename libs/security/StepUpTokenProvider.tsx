import { createContext, use, useEffect, useState, type ReactNode } from 'react'
import { subscribeToSession } from '@veltra/framework/session'
import { isStepUpTokenValid, type StepUpToken } from './two-factor/stepUpToken'

const createTokenStore = () => {
  let held: StepUpToken | undefined
  return {
    setStepUpToken: (stepUp?: StepUpToken | null) => void (held = stepUp ?? undefined),
    /** Nothing when the token has expired: the user then has to give a second factor anew. */
    getStepUpToken: () => (isStepUpTokenValid(held) ? held : undefined),
  }
}

const StepUpTokenContext = createContext(createTokenStore())

export const useStepUpToken = () => use(StepUpTokenContext)

/** Holds the token by which a second factor counts for several requests in a row. It ends with the user's session. */
export const StepUpTokenProvider = ({ children }: { children: ReactNode }) => {
  const [store] = useState(createTokenStore)
  useEffect(() => subscribeToSession(() => store.setStepUpToken()), [store])
  return <StepUpTokenContext value={store}>{children}</StepUpTokenContext>
}
