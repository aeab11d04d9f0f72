import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { I18nProvider } from '@veltra/app-shared/components/I18nProvider'
import { PartialPersistGate } from '@veltra/app-shared/components/PartialPersistGate'
import { store, storePersistor } from '../store/store'
import { AppBody } from './AppBody'

/** Nothing draws before the settings are back, so that the first screen has the right theme and language. */
export const App = () => (
  <Provider store={store}>
    <PartialPersistGate persistor={storePersistor} omitReducers={['userAccountReducer']}>
      <I18nProvider>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <AppBody />
        </SafeAreaProvider>
      </I18nProvider>
    </PartialPersistGate>
  </Provider>
)
