import * as Tracking from 'expo-tracking-transparency'

/** "denied" means that the platform may still ask; "blocked" that the user has refused for good. */
export type TrackingPermission = 'granted' | 'blocked' | 'denied' | 'unavailable'

const toPermission = ({
  status,
  granted,
}: Awaited<ReturnType<typeof Tracking.getTrackingPermissionsAsync>>) => {
  if (!Tracking.isAvailable()) return 'unavailable'
  if (granted) return 'granted'
  return status === 'undetermined' ? 'denied' : 'blocked'
}

export const getTrackingPermission = async (): Promise<TrackingPermission> =>
  toPermission(await Tracking.getTrackingPermissionsAsync())

export const requestTrackingPermission = async (): Promise<TrackingPermission> =>
  toPermission(await Tracking.requestTrackingPermissionsAsync())
