import { toDeviceTime } from '@veltra/api/exchangeTime'

const DAY_IN_MS = 24 * 60 * 60 * 1000

/**
 * When an account may trade that was opened at this moment, in seconds by the exchange's clock. Gives milliseconds by the
 * device's, which may be hours wrong.
 */
export const getCoolOffEnd = (createdUnixSeconds: number | string) =>
  toDeviceTime(Number(createdUnixSeconds) * 1000 + DAY_IN_MS)

/** Hours, minutes and seconds of a day, such as "01:00:00". */
export const getFormattedTimeFromSeconds = (seconds: number, locale: string) => {
  const { format } = new Intl.NumberFormat(locale, { minimumIntegerDigits: 2 })
  return [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60].map(format).join(':')
}
