import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { maintenanceModeFullScreenEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isReady, navigatorRef, resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { isAuthLoadingSelector } from '@veltra/authentication/zimAuth'

const showMaintenance = () => resetRoot({ index: 0, routes: [{ name: Routes.MaintenanceScreen }] })

/** Leaves nothing but the maintenance screen while the exchange is being maintained. */
export const useMaintenanceModeFullScreen = (isAppReady: boolean) => {
  const isMaintenance = useSelector(maintenanceModeFullScreenEnabledSelector)
  const isDue = isAppReady && isMaintenance
  // The navigation goes while a session is restored, and comes back with its first screen.
  const isAuthLoading = useSelector(isAuthLoadingSelector)

  useEffect(() => {
    if (!isDue || isAuthLoading) return
    if (isReady()) showMaintenance()
    else return navigatorRef.addListener('ready', showMaintenance)
  }, [isDue, isAuthLoading])
}
