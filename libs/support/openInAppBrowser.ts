import { openInAppBrowser as openUrl, openLink } from '@veltra/platform/links'
import { getPageUrl, type SitePage } from './sitePages'

/** Shows a page of the exchange's sites over the app, or outside where the device has no browser to show it in. */
export const openInAppBrowser = async (page: SitePage, query?: Readonly<Record<string, string>>) => {
  const url = getPageUrl(page, query)
  try {
    await openUrl(url)
  } catch {
    await openLink(url)
  }
}
