import { device } from './device'

interface Client {
  /** Empty outside of browsers. */
  browser: string
  /** Of the browser, or of the phone's system. */
  version: string
  system: string
  /** Under which the app is served, in browsers. */
  host?: string
}

/** The program in which the app runs. */
export const client: Client = { browser: '', version: device.systemVersion, system: device.systemName }
