import { groupBy } from 'es-toolkit/array'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { formatPercentage, withPercentSign } from '@veltra/app-shared/formatting/numberFormatter'

/** Per cent a year. */
export interface AprRange {
  low: number
  high: number
}

type Estimated = Pick<EarnStrategy, 'apr_estimate'>

/** From the least to the most that the strategies are expected to pay; nothing while none has an estimate. */
export const getStrategiesCombinedAPR = (strategies: readonly Estimated[]): AprRange => {
  const estimates = strategies.flatMap(({ apr_estimate: estimate }) =>
    estimate?.low && estimate.high ? [Number(estimate.low), Number(estimate.high)] : [],
  )
  return estimates.length > 0
    ? { low: Math.min(...estimates), high: Math.max(...estimates) }
    : { low: 0, high: 0 }
}

/** In the language of the app: "4-7.5". */
export const formatAPR = ({ low, high }: AprRange) =>
  [...new Set([low, high].map(rate => formatPercentage(rate)))].join('-')

/** One for each asset: the last of its strategies, with what all of them pay. */
export const mergeStrategiesByAsset = (strategies: readonly EarnStrategy[]) =>
  Object.values(groupBy(strategies, ({ asset }) => asset)).map(ofAsset => ({
    ...ofAsset.at(-1)!,
    formattedCombinedAPR: formatAPR(getStrategiesCombinedAPR(ofAsset)),
  }))

type Estimate = Partial<NonNullable<EarnStrategy['apr_estimate']>>

/** What an asset is expected to earn by itself in a year: "4-6%", or a dash while nobody knows. */
export const formatAprEstimate = ({ low, high }: Estimate = {}) =>
  low ? withPercentSign(formatAPR({ low: Number(low), high: Number(high ?? low) })) : '-'
