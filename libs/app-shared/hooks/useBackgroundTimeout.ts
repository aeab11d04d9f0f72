// Part of the package's interface; the app's own screens don't call it.

import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { appStateSelector } from '../appShared/selectors'

/** Calls back when the app returns after more than this many milliseconds in the background. */
export const useBackgroundTimeout = (callback: () => void, timeout: number) => {
  const appState = useSelector(appStateSelector)
  const leftAt = useRef(0)

  const onChange = useEffectEvent(() => {
    if (appState === 'background') leftAt.current = Date.now()
    if (appState !== 'active' || leftAt.current === 0 || leftAt.current + timeout >= Date.now()) return
    leftAt.current = 0
    callback()
  })

  useEffect(() => onChange(), [appState])
}
