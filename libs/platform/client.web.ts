/*
 * Fills the browser's name from the device's system name, and the system from its model.
 */
import { device } from './device'

export const client = {
  browser: device.systemName,
  version: device.systemVersion,
  system: device.model,
  host: window.location.hostname,
}
