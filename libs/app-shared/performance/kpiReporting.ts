import { buildConfig } from '@veltra/framework/buildConfig'
import { syncStorageService } from '@veltra/framework/storage'
import { trackEvent } from '../tracking/trackEvent'
import { bundleStartTime } from './startTime'

const NAVIGATION_LABELS: Readonly<Record<string, string>> = {
  'ui.Trades.navigation': 'Trading',
  'ui.MarketDetails.navigation': 'Market Details',
  'ui.Portfolio.navigation': 'Portfolio',
}

const FIRST_LAUNCH_KEY = 'e2eFirstLaunch'
let isFirstLaunch: boolean | undefined

/** Tests on phones read the measures from the console. The first launch after installing is slower than all others. */
const logForTests = (entry: PerformanceEntry) => {
  if (isFirstLaunch === undefined) {
    isFirstLaunch = syncStorageService.getBoolean(FIRST_LAUNCH_KEY) ?? true
    if (isFirstLaunch) syncStorageService.set(FIRST_LAUNCH_KEY, false)
  }
  if (!isFirstLaunch) console.log('PERFORMANCE_JSON', JSON.stringify(entry))
}

const report = (entry: PerformanceEntry) => {
  const { name, startTime, duration } = entry
  if (buildConfig.E2E_MODE) logForTests(entry)
  const label = NAVIGATION_LABELS[name]
  if (name === 'ui.Home.interactive') {
    performance.measure('ui.Home.startup', { start: bundleStartTime, end: startTime + duration })
  } else if (label) {
    trackEvent(`Performance - ${label} Navigation`, { duration })
  }
}

/** Turns measures of a signed-in user's way through the app into events. */
export const setupPerformanceKPIReporting = (isSignedIn: () => boolean) => {
  if (typeof PerformanceObserver === 'undefined') return
  const observer = new PerformanceObserver(list => {
    if (isSignedIn()) list.getEntries().forEach(report)
  })
  observer.observe({ type: 'measure' })
}
