import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { appReady, isAppReadySelector } from '@veltra/app-shared/appShared'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { whenDrawn } from '@veltra/platform/whenDrawn'
import {
  hasPasscodeSelector,
  showBiometricsRetryScreenSelector,
  showPasscodeScreenSelector,
} from '@veltra/authentication/zimAuth'
import { initialiseApp } from '../startup/actions'
import { AppContent } from './AppContent'
import { Overlays } from './Overlays'
import { Providers } from './Providers'
import { useScreenBackground } from './useScreenBackground'

const LaterParts = lazyPart(() => import('./LaterParts').then(parts => parts.LaterParts))

const useIsDrawn = () => {
  const [isDrawn, setDrawn] = useState(false)
  useEffect(() => void whenDrawn().then(() => setDrawn(true)), [])
  return isDrawn
}

/** The splash screen must not hide what unlocks the app. */
const useReadyToUnlock = () => {
  const dispatch = useDispatch()
  const isAppReady = useSelector(isAppReadySelector)
  const hasPasscode = useSelector(hasPasscodeSelector)
  const isRetryShown = useSelector(showBiometricsRetryScreenSelector)
  const mustUnlock = hasPasscode || isRetryShown

  useEffect(() => {
    if (!isAppReady && mustUnlock) dispatch(appReady())
  }, [dispatch, isAppReady, mustUnlock])
}

/** Keeps the screens as they are while something lies over them, out of reach of keys and screen readers. */
const Screens = () => {
  const isPasscodeShown = useSelector(showPasscodeScreenSelector)
  const isRetryShown = useSelector(showBiometricsRetryScreenSelector)
  const isCovered = isPasscodeShown || isRetryShown
  return (
    <View
      aria-hidden={isCovered}
      style={[styles.fill, { backgroundColor: useScreenBackground() }, isCovered && COVERED]}
    >
      <AppContent />
    </View>
  )
}

export const AppBody = () => {
  const dispatch = useDispatch()
  const isDrawn = useIsDrawn()

  useEffect(() => {
    dispatch(initialiseApp())
  }, [dispatch])
  useReadyToUnlock()

  return (
    <Providers>
      <Screens />
      {isDrawn && <LaterParts />}
      <Overlays />
    </Providers>
  )
}

// Only browsers know it.
const COVERED = { visibility: 'hidden' } as ViewStyle

const styles = StyleSheet.create({ fill: { flex: 1 } })
