export { setupPerformanceKPIReporting } from './kpiReporting'
export {
  PerformanceLabel,
  startPerformanceTracking,
  useStartPerformanceTracking,
  useStopPerformanceTracking,
} from './labelledTimings'
export { reportStartTime } from './startTime'
