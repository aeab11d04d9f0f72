import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'

/** "+1.25%", as the locale writes it. */
export const writePercentChange = (change: number) => formatPercentage(change, true, true, true)
