import { useEffect, useState } from 'react'

/** Stays true for as long as something takes to fade out. */
export const useLingering = (isVisible: boolean, durationInMs: number) => {
  const [isThere, setIsThere] = useState(isVisible)
  if (isVisible && !isThere) setIsThere(true)
  useEffect(() => {
    if (isVisible) return undefined
    const timer = setTimeout(() => setIsThere(false), durationInMs)
    return () => clearTimeout(timer)
  }, [isVisible, durationInMs])
  return isThere
}
