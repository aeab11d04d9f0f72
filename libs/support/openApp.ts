/*
 * Opens a place inside an app by putting the app's URL scheme before it.
 */
import { APP_SCHEME } from '@veltra/platform/appScheme'
import { openLink } from '@veltra/platform/links'
import type { AppKey } from './openStore'

const SCHEMES: Record<AppKey, string> = { 'veltra-zim': APP_SCHEME }

/** Opens a place in an app. */
export const openApp = (app: AppKey, place = '') => openLink(`${SCHEMES[app]}${place}`)
