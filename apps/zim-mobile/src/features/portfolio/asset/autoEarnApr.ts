import type { AutoEarnAsset } from '@veltra/earn/autoEarn'

type Estimate = Partial<NonNullable<AutoEarnAsset['apr_estimate']>>

/** What the asset is expected to earn a year: "4-6%", or a dash while nobody knows. */
export const formatAprEstimate = ({ low, high }: Estimate = {}) => {
  if (!low) return '-'
  const [least, most] = [Number(low), Number(high ?? low)]
  return least === most ? `${least}%` : `${least}-${most}%`
}
