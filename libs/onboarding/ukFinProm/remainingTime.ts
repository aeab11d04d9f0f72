const DAY = 24 * 60 * 60

/** The seconds until so many days after a time, which is in seconds itself. Below zero once they are over. */
export const getRemainingTimeToDate = (date: number | string, days = 1) =>
  Number(date) + days * DAY - Math.floor(Date.now() / 1000)

/** Hours, minutes and seconds, such as "01:00:00". */
export const getFormattedTimeFromSeconds = (seconds: number, locale: string) => {
  if (seconds < 0) return '0'
  const { format } = new Intl.NumberFormat(locale, { minimumIntegerDigits: 2 })
  return [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60].map(format).join(':')
}
