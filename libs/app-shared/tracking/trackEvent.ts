import { recordError } from '../recordError'
import { DEFAULT_USER_DATA } from './deviceData'
import type { Properties } from './SegmentService'
import { trackingService, type DeliveryOptions } from './TrackingService'

let isMessagingEvent = (_name: string) => false

/**
 * Decides which events the customer-messaging service gets too. That depends on a flag in the store, and the store
 * loads effects that track events, so the app hands the decision over once the store stands.
 */
export const setMessagingEvents = (decide: (name: string) => boolean) => {
  isMessagingEvent = decide
}

/** Sends an event together with what is known of the device. Nobody waits for it, and it never fails its caller. */
export const trackEvent = (name: string, properties?: Properties) => {
  const { Locale: _locale, 'System Name': _systemName, ...all } = { ...properties, ...DEFAULT_USER_DATA }
  const options: DeliveryOptions = isMessagingEvent(name)
    ? { optionalTrackers: ['braze'], brazeEventName: `Zim ${name}` }
    : {}
  trackingService.trackEvent(name, all, options).catch(recordError)
}
