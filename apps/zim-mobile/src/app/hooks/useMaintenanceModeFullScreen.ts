import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { maintenanceModeFullScreenEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isReady, navigatorRef, resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { isAuthLoadingSelector } from '@veltra/authentication/zimAuth'

const showMaintenance = () => {
  const isShown = navigatorRef.getRootState()?.routes.every(({ name }) => name === Routes.MaintenanceScreen)
  if (!isShown) resetRoot({ index: 0, routes: [{ name: Routes.MaintenanceScreen }] })
}

/** Leaves nothing but the maintenance screen while the exchange is being maintained. */
export const useMaintenanceModeFullScreen = (isAppReady: boolean) => {
  const isMaintenance = useSelector(maintenanceModeFullScreenEnabledSelector)
  const isDue = isAppReady && isMaintenance
  // The navigation goes while a session is restored, and comes back with its first screen.
  const isAuthLoading = useSelector(isAuthLoadingSelector)

  useEffect(() => {
    if (!isDue || isAuthLoading) return
    if (isReady()) showMaintenance()
    const stops = [
      navigatorRef.addListener('ready', showMaintenance),
      // The browser's back button and links lead elsewhere.
      navigatorRef.addListener('state', showMaintenance),
    ]
    return () => stops.forEach(stop => stop())
  }, [isDue, isAuthLoading])
}
