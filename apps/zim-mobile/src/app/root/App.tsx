import './logSwitch'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { I18nProvider } from '@veltra/app-shared/components/I18nProvider'
import { PartialPersistGate } from '@veltra/app-shared/components/PartialPersistGate'
import { KeyboardHeightProvider } from '@veltra/common-components/KeyboardHeight'
import { initialMetrics } from '@veltra/platform/initialMetrics'
import { withProfiler } from '@veltra/platform/profiler'
import { USER_ACCOUNT_REDUCER_KEY } from '@veltra/user-account/account'
import { withGallery } from '../gallery/withGallery'
import { store, storePersistor } from '../store/store'
import { AppBody } from './AppBody'
import { Initializers } from './Initializers'
import { LastBoundary } from './LastBoundary'

/** Known to no part of the start, so nothing has to wait for it. */
const NOT_AWAITED = [USER_ACCOUNT_REDUCER_KEY]

/** Nothing draws before the settings are back, so that the first screen has the right theme and language. */
export const App = () => (
  <Provider store={store}>
    <KeyboardHeightProvider>
      <PartialPersistGate persistor={storePersistor} omitReducers={NOT_AWAITED}>
        <I18nProvider>
          <Initializers />
          <SafeAreaProvider initialMetrics={initialMetrics}>
            <AppBody />
          </SafeAreaProvider>
        </I18nProvider>
      </PartialPersistGate>
    </KeyboardHeightProvider>
  </Provider>
)

const GuardedApp = () => (
  <LastBoundary>
    <App />
  </LastBoundary>
)

export const CodePushApp = withProfiler(withGallery(GuardedApp), 'App Container')
