import { useEffect, useState } from 'react'

export const FADE_DURATION_IN_MS = 150

/** Stays true for as long as something takes to fade out. */
export const useLingering = (isVisible: boolean) => {
  const [isThere, setIsThere] = useState(isVisible)
  if (isVisible && !isThere) setIsThere(true)
  useEffect(() => {
    if (isVisible) return undefined
    const timer = setTimeout(() => setIsThere(false), FADE_DURATION_IN_MS)
    return () => clearTimeout(timer)
  }, [isVisible])
  return isThere
}
