import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'

/** Nobody is kept from their money for longer because what earns can't be loaded. */
const LONGEST_WAIT = 4000

/** Whether buttons for funding and staking wait to be known, so that none of them moves under the finger. */
export const useIsWaiting = (isLoadingSelector: (state: RootState) => boolean) => {
  const isLoading = useSelector(isLoadingSelector)
  const [isOver, setIsOver] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsOver, LONGEST_WAIT, true)
    return () => clearTimeout(timer)
  }, [])
  return isLoading && !isOver
}
