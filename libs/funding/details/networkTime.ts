/*
 * Turns the confirmation time told for a method's network into minutes and a readable duration,
 * falling back to the text as it came when it holds no usable number.
 */
import { intervalToDuration } from 'date-fns'
import { formatDuration } from '@veltra/app-shared/formatting/formatDuration'
import { getNetworkInfo } from '../methods/methodRecord'
import type { FundingMethodRecord } from '../methods/types'

/** "90 minutes" */
export const formatMinutes = (minutes: number) => formatDuration({ minutes }, { maxPrecision: 'minutes' })

const MINUTE = 60_000

/** How long a network takes until a deposit counts: "~ 30 minutes". Nothing where nobody says. */
export const getNetworkProcessingTime = (method: FundingMethodRecord | undefined, language: string) => {
  const told = String((method && getNetworkInfo(method)?.confirmation_time) ?? '')
  // "~30" gives "~" and "30"; "soon" matches nothing, leaving both undefined.
  const [, prefix, digits] = /^(\D*)(\d+)/.exec(told) ?? []
  const minutes = digits === undefined ? undefined : Number(digits)
  // Zero stops here too and is shown as "0"; empty text becomes undefined.
  if (!minutes) return { minutes, prefix, formattedNetworkProcessingTime: told || undefined }
  const duration = intervalToDuration({ start: 0, end: minutes * MINUTE })
  const text = formatDuration(duration, { maxUnits: 6, useCeiling: false, language })
  return { minutes, prefix, formattedNetworkProcessingTime: [prefix, text].filter(Boolean).join(' ') }
}
