const WEB_ADDRESS = /^(https?|mailto|tel|sms):/i

export const canOpenLink = async (url: string) => WEB_ADDRESS.test(url)

/** Opens the address outside the app; rejects when nothing on the device can. */
export const openLink = async (url: string) => {
  if (!WEB_ADDRESS.test(url)) throw new Error(`No app can open ${url.split(':')[0]} links`)
  window.open(url, '_blank', 'noopener,noreferrer')
}

export const openInAppBrowser = openLink

export const getInitialLink = async (): Promise<string | null> => window.location.href

export const onLink = (_handler: (url: string) => void) => () => undefined
