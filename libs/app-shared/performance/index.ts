export { createProfiledBottomTabBarButton } from './createProfiledBottomTabBarButton'
export { setupPerformanceKPIReporting } from './kpiReporting'
export {
  PerformanceLabel,
  startPerformanceTracking,
  useStartPerformanceTracking,
  useStopPerformanceTracking,
} from './labelledTimings'
export {
  markNavigationTotalBlockingTimeStart,
  markNavigationTransitionStart,
  useRunMarkerOnce,
} from './navigationMarks'
export { reportStartTime } from './startTime'
export { TimeToRender } from './TimeToRender'
