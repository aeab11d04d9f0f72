import { useEffect, useRef, useState } from 'react'
import { appState$ } from '@veltra/platform/appState'
import { useTransitionEnd } from '@veltra/platform/screenTransition'

/** Whether the chart page is worth its memory: neither the app nor the chart's screen is out of sight. */
export const usePageVisibility = (isLandscape: boolean) => {
  const [isInBackground, setInBackground] = useState(false)
  const [isCovered, setCovered] = useState(false)
  const hasOpened = useRef(false)

  useEffect(() => {
    // On its way back an app is inactive for a moment.
    const subscription = appState$.subscribe(state => {
      if (state !== 'inactive') setInBackground(state === 'background')
    })
    return () => subscription.unsubscribe()
  }, [])

  useTransitionEnd(isClosing => {
    if (isLandscape) return
    if (hasOpened.current) setCovered(isClosing)
    hasOpened.current = true
  })
  return !isInBackground && !isCovered
}
