import { openInDeviceBrowser } from '@veltra/app-shared/openInDeviceBrowser'

/** Notices come from outside, and in a browser some addresses would run as a program. */
const SAFE = /^(https?|veltrazim):/i

export const openNoticeLink = async (url: unknown) => {
  if (typeof url === 'string' && SAFE.test(url)) await openInDeviceBrowser(url)
}
