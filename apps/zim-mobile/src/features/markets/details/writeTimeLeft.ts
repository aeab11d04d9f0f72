import { formatDistanceStrict } from 'date-fns'
import { getDateFnsLocale } from '@veltra/app-shared/intl/getDateFnsLocale'

/** How long until then, in the largest unit: "3 months". */
export const writeTimeLeft = (endInMs: number, nowInMs = Date.now()) =>
  formatDistanceStrict(Math.max(endInMs, nowInMs), nowInMs, { locale: getDateFnsLocale() })
