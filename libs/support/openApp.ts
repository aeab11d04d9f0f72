import { openLink } from '@veltra/platform/links'
import type { AppKey } from './openStore'

const SCHEMES: Record<AppKey, string> = { 'veltra-zim': 'veltrazim://' }

/** Opens a place in an app. */
export const openApp = (app: AppKey, place = '') => openLink(`${SCHEMES[app]}${place}`)
