// Part of the package's interface; the app's own screens don't call it.

/** The first row that fits holds: systems also carry the names of those that they resemble. */
const SYSTEMS: readonly (readonly [name: string, ...signs: RegExp[]])[] = [
  ['Windows Phone', /windows/i, /Phone|WPDesktop/],
  ['Windows', /windows/i],
  ['iPadOS', /iPad/],
  ['iOS', /iPhone|iPod/],
  ['Android', /Android/],
  ['BlackBerry', /BlackBerry|PlayBook|BB10/i],
  ['macOS', /mac/i],
  ['Linux', /Linux/],
  ['Chrome OS', /CrOS/],
]

/** The operating system that a browser names. */
export const getOS = (browser: { userAgent: string } | undefined) =>
  browser && SYSTEMS.find(([, ...signs]) => signs.every(sign => sign.test(browser.userAgent)))?.[0]
