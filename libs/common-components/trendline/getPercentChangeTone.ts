import { isNearZero } from '@veltra/app-shared/formatting/isNearZero'

type PercentChangeTone = 'neutral' | 'positive' | 'negative'

/** The tone in which a percent change is shown. */
export const getPercentChangeTone = (change?: number | null): PercentChangeTone => {
  if (!change || isNearZero(change)) return 'neutral'
  return change > 0 ? 'positive' : 'negative'
}

const LEGACY_COLORS = {
  neutral: 'textSecondary',
  positive: 'textPositive',
  negative: 'textNegative',
} as const

/** The same as a key of the legacy palette. */
export const getPercentChangeColor = (change?: number | null) => LEGACY_COLORS[getPercentChangeTone(change)]
