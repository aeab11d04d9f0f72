import { useEffect } from 'react'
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

  useEffect(() => {
    if (isAppReady || !hasFailed) return
    let lastState = getAppState()
    const subscription = appState$.subscribe(appState => {
      if (lastState === 'background' && appState === 'active') dispatch(initialiseApp())
      lastState = appState
    })
    return () => subscription.unsubscribe()
  }, [dispatch, isAppReady, hasFailed])
}
