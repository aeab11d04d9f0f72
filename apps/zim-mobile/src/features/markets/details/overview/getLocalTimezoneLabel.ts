import { getDeviceLocale } from '@veltra/platform/locale'

/** The short name of the device's time zone, or how far it is from Greenwich: "CET", "GMT+1". */
export const getLocalTimezoneLabel = () =>
  new Date()
    .toLocaleTimeString(getDeviceLocale(), { timeZoneName: 'short', hourCycle: 'h23' })
    .split(' ')
    // Chinese has the time behind it.
    .filter(word => !/^\d/.test(word))
    .at(-1) ?? ''
