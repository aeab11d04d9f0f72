import { useState } from 'react'

/** True until the first load has ended, and from the start where one is expected. */
export const useIsLoadingFirstTime = (isLoading: boolean, isExpected: boolean) => {
  const [state, setState] = useState({ wasLoading: isLoading, isFirst: isLoading || isExpected })
  const isFirst = state.isFirst && !(state.wasLoading && !isLoading)
  if (isLoading !== state.wasLoading) setState({ wasLoading: isLoading, isFirst })
  return isFirst
}
