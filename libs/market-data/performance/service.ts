import { appState$ } from '@veltra/platform/appState'
import { loadTrendline } from './loadTrendline'
import { PerformanceService } from './PerformanceService'

export const performanceService = new PerformanceService({ loadTrendline, appState$ })
