import { APP_SCHEME } from './appScheme'
import { showDialog } from './dialogs'

const PAGE = /^https?:/i
const APP = /^(mailto|tel|sms):/i

// The navigation rewrites the address as soon as it has read it.
const launchUrl = window.location.href

/** Where the app stands, which need not be the site of the exchange. Links in e-mails lead here. */
export const pageOrigin: string | undefined = window.location.origin

const listeners = new Set<(url: string) => void>()

export const canOpenLink = async (url: string) =>
  url.startsWith(APP_SCHEME) || PAGE.test(url) || APP.test(url)

const openPage = (url: string) => void window.open(url, '_blank', 'noopener,noreferrer')

/** Browsers block pages that open long after a press. Pressing once more, on the address, opens them. */
const openPageOrShowLink = (url: string) => {
  if (navigator.userActivation?.isActive ?? true) openPage(url)
  else void showDialog({ title: url, cancelable: true }).then(ok => ok && openPage(url))
}

/** Opens the address outside the app; rejects when nothing on the device can. */
export const openLink = async (url: string) => {
  if (url.startsWith(APP_SCHEME)) listeners.forEach(listener => listener(url))
  else if (PAGE.test(url)) openPageOrShowLink(url)
  else if (APP.test(url)) window.location.assign(url)
  else throw new Error(`Nothing can open "${url.split(':')[0]}" links`)
}

/** Shows a web page beside the app; resolves at once, as a tab doesn't tell when it is closed. */
export const openInAppBrowser = openLink

/** The address that launched the app, or null. */
export const getInitialLink = async (): Promise<string | null> => launchUrl

export const onLink = (handler: (url: string) => void) => {
  listeners.add(handler)
  return () => void listeners.delete(handler)
}
