import { trackEvent } from '../tracking/trackEvent'
import { bundleStartTime } from './startTime'

const NAVIGATION_LABELS: Readonly<Record<string, string>> = {
  'ui.Trades.navigation': 'Trading',
  'ui.MarketDetails.navigation': 'Market Details',
  'ui.Portfolio.navigation': 'Portfolio',
}

const report = ({ name, startTime, duration }: PerformanceEntry) => {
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
