import { STORAGE_ATT_PROMPT_SHOWN } from '@veltra/app-shared/storageKeys'
import { trackEvent } from '@veltra/app-shared/tracking'
import { syncStorageService } from '@veltra/framework/storage'
import { errorReporting } from '@veltra/platform/errorReporting'
import { requestTrackingPermission, type TrackingPermission } from '@veltra/platform/trackingPermission'

const ANSWERS: Partial<Record<TrackingPermission, string>> = {
  granted: 'ATT permission granted',
  blocked: 'ATT permission denied',
}

/** Lets the platform ask the user. Whatever comes of it, the user is not led here again. */
export const askForTracking = async () => {
  try {
    const event = ANSWERS[await requestTrackingPermission()]
    if (event) trackEvent(event)
  } catch (error) {
    errorReporting.captureException(error)
  }
  syncStorageService.set(STORAGE_ATT_PROMPT_SHOWN, true)
}
