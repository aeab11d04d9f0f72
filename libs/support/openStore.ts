import { buildEnvironment } from '@veltra/platform/buildEnvironment'
import { device } from '@veltra/platform/device'
import { isAndroid } from '@veltra/platform/os'
import { openStorePage } from '@veltra/platform/storeReview'

/** The apps that have a page in the stores: Google names them by their package, Apple by a number. */
const LISTINGS = {
  'veltra-zim': { android: device.bundleId, apple: buildEnvironment.VELTRA_APP_STORE_ID ?? '' },
}
export type AppKey = keyof typeof LISTINGS

/** Opens the app's page in the store of the device, on request where the user writes a review. */
export const openStore = (app: AppKey, { action }: { action?: 'write-review' } = {}) =>
  openStorePage(`${LISTINGS[app][isAndroid ? 'android' : 'apple']}${action ? `?action=${action}` : ''}`)

/** Only Apple's store leads straight to the review. */
export const rateApp = (app: AppKey) => openStore(app, isAndroid ? {} : { action: 'write-review' })
