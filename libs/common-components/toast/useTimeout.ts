import { useEffect, useRef, useState } from 'react'
import { useConstCallback } from '@veltra/design/hooks'

/** A time-out that can be started anew. It ends with the component. */
export const useTimeout = (callback: () => void, delay = 0) => {
  const timeout = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [isActive, setIsActive] = useState(false)
  const latestCallback = useConstCallback(callback)

  const clearTimer = () => {
    clearTimeout(timeout.current)
    setIsActive(false)
  }
  const startTimer = () => {
    clearTimeout(timeout.current)
    setIsActive(true)
    timeout.current = setTimeout(() => {
      setIsActive(false)
      latestCallback()
    }, delay)
  }
  useEffect(() => () => clearTimeout(timeout.current), [])

  return { startTimer, clearTimer, isActive }
}
