import { useSelector } from 'react-redux'
import { PartialPersistGate } from '@veltra/app-shared/components/PartialPersistGate'
import { appMinVersionSelector } from '@veltra/app-shared/flags/selectors'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { device } from '@veltra/platform/device'
import { FraudSdkProvider } from '../../features/auth/FraudSdkProvider'
import { AppNavigation } from '../navigation/AppNavigation'
import { storePersistor } from '../store/store'
import { isUpdateRequired } from './isUpdateRequired'
import { Splash } from './Splash'

const NONE: readonly string[] = []

const AppUpdate = lazyScreen(() => import('./AppUpdate').then(screen => screen.AppUpdate))

/** The screens need the account's data too, once it is back from the storage. */
export const AppContent = () => {
  const minimum = useSelector(appMinVersionSelector)
  return (
    <PartialPersistGate persistor={storePersistor} omitReducers={NONE} waiting={<Splash />}>
      <FraudSdkProvider>
        {isUpdateRequired(minimum, device.version) ? <AppUpdate /> : <AppNavigation />}
      </FraudSdkProvider>
    </PartialPersistGate>
  )
}
