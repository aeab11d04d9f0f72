import { isNearZero } from '@veltra/app-shared/formatting/isNearZero'

/** The tone in which a percent change is shown. */
export const getPercentChangeTone = (change?: number | null): 'neutral' | 'positive' | 'negative' => {
  if (!change || isNearZero(change)) return 'neutral'
  return change > 0 ? 'positive' : 'negative'
}
