export {
  DEFAULT_USER_DATA,
  DEFAULT_USER_DATA_TRAIT_MAP,
  doesSupportAndroidNotificationPermission,
  getDeviceLanguageCode,
} from './deviceData'
export { setMessagingEvents, trackEvent } from './trackEvent'
export { configureTrackingPlan, trackingPlan } from './trackingPlan'
export { TrackingService, trackingService, type DeliveryOptions } from './TrackingService'
export { useErrorTracking } from './useErrorTracking'
