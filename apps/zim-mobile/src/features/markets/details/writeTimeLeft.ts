import { formatDistanceStrict } from 'date-fns'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { getDateFnsLocale } from '@veltra/app-shared/intl/getDateFnsLocale'

/** How long until then, in the largest unit: "3 months". */
export const writeTimeLeft = (endInMs: number, nowInMs = getExchangeTime()) =>
  formatDistanceStrict(Math.max(endInMs, nowInMs), nowInMs, { locale: getDateFnsLocale() })
