import { device } from './device'

const ONE_YEAR_IN_SECONDS = 31_536_000

/** Tells the exchange which device asks. A page can do so only for its own origin. */
export const createDeviceCookie = (origin: string) => {
  if (origin !== window.location.origin) return
  document.cookie = `veltra_device=${device.uniqueId}; path=/; max-age=${ONE_YEAR_IN_SECONDS}; samesite=lax`
}
