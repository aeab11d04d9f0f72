import { canOpenLink, openLink } from '@veltra/platform/links'
import { recordError } from './recordError'

/** Hands over to the browser, or to the app that owns the address. Never fails its caller. */
export const openInDeviceBrowser = async (url: string) => {
  try {
    if (await canOpenLink(url)) await openLink(url)
    else recordError(new Error("Don't know how to open the URL through Linking"))
  } catch (error) {
    recordError(error)
  }
}
