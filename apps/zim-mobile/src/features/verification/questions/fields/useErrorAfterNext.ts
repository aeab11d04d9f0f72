import { useCallback, useState } from 'react'
import { useKycFlowNextPress } from '../nextPress'

/** An error shows once the user wants to go on, and is gone with the next change. */
export const useErrorAfterNext = (error: string | undefined) => {
  const [isShown, setIsShown] = useState(false)
  useKycFlowNextPress(useCallback(() => setIsShown(true), []))
  return { error: isShown ? error : undefined, hideError: () => setIsShown(false) }
}
