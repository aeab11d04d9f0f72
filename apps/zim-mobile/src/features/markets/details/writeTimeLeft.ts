import { formatDistanceStrict } from 'date-fns'
import { getDateFnsLocale } from '@veltra/app-shared/intl/getDateFnsLocale'

/** How long until then, in the largest unit: "3 months". */
export const writeTimeLeft = (time: number, now = Date.now()) =>
  formatDistanceStrict(Math.max(time, now), now, { locale: getDateFnsLocale() })
