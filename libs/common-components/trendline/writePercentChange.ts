import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { getPercentChangeTone } from './getPercentChangeTone'

/** "+1.25%", as the locale writes it. A change that shows as zero has no direction. */
export const writePercentChange = (change: number) =>
  formatPercentage(getPercentChangeTone(change) === 'neutral' ? 0 : change, true, true, true)
