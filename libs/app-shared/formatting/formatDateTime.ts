import { dateTimePresets } from '../intl/dateTimePresets'

/** The moment as clocks show it in a time zone, such as "Europe/Lisbon"; without one, in the device's own. */
export const formatDateTime = (
  date: Date,
  { timeZone, language }: { timeZone?: string; language?: string } = {},
) => dateTimePresets.DATETIME_MED(language, { timeZone })(date)
