import { useEffect, useRef } from 'react'
import { useNavigation } from '@veltra/navigation/useNavigation'

const PASTE_DELAY_IN_MS = 300

/** The user sees for a moment what was pasted, before it is sent; a screen that is left sends nothing. */
export const useAfterPaste = (send: (code: string) => void) => {
  const { isInFront } = useNavigation()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  return (code: string) => {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      if (isInFront()) send(code)
    }, PASTE_DELAY_IN_MS)
  }
}
