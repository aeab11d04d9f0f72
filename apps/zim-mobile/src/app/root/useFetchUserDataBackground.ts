import { useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { isAppReadySelector } from '@veltra/app-shared/appShared'
import { appState$, getAppState } from '@veltra/platform/appState'
import { loginErrorSelector } from '@veltra/authentication/zimAuth'
import { initialiseApp } from '../startup/actions'

/** Tries a start that failed once more whenever the user comes back to the app. */
export const useFetchUserDataBackground = () => {
  const dispatch = useDispatch()
  const isAppReady = useSelector(isAppReadySelector)
  const hasFailed = useSelector(loginErrorSelector) !== null
  const lastState = useRef(getAppState())

  useEffect(() => {
    if (isAppReady || !hasFailed) return
    const subscription = appState$.subscribe(appState => {
      if (lastState.current === 'background' && appState === 'active') dispatch(initialiseApp())
      lastState.current = appState
    })
    return () => subscription.unsubscribe()
  }, [dispatch, isAppReady, hasFailed])
}
