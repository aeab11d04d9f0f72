import '@veltra/platform/engine'
import './src/app/firstRequests'
import './src/app/modules'
import { AppRegistry, I18nManager } from 'react-native'
import { keepExchangeTime } from '@veltra/api/exchangeTime'
import { setupPerformanceKPIReporting } from '@veltra/app-shared/performance/kpiReporting'
import { PerformanceLabel, startPerformanceTracking } from '@veltra/app-shared/performance/labelledTimings'
import { reportStartTime } from '@veltra/app-shared/performance/startTime'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { syncStorageService } from '@veltra/framework/storage'
import { mountApp } from '@veltra/platform/mountApp'
import { keepSplashScreen } from '@veltra/platform/splashScreen'
import { CodePushApp } from './src/app/root/App'
import { subscribeToAttributionLinks } from './src/app/startup/attributionLinks'
import { startErrorReporting } from './src/app/startup/errorReporting'
import { getSelectorSnapshot } from './src/app/store/store'

keepSplashScreen()
keepExchangeTime(syncStorageService)
void reportStartTime()
subscribeToAttributionLinks()
I18nManager.allowRTL(false)
startPerformanceTracking(PerformanceLabel.AppStart)
setupPerformanceKPIReporting(() => getSelectorSnapshot(isAuthenticatedSelector))
startErrorReporting()

AppRegistry.registerComponent('DorodIda', () => CodePushApp)
mountApp('DorodIda', CodePushApp)
