import type { Balances } from '@veltra/api/apiSlice/actions/balances'
import type { EarnStrategy, YieldSource } from '@veltra/api/operations/earnRecords'
import { AutoEarnPromotionState, type AutoEarnAssets } from '@veltra/earn/autoEarn'

export interface EligibleAsset {
  asset: string
  source: YieldSource
  apr_estimate: EarnStrategy['apr_estimate']
}

export interface EligibleAssetSection {
  /** The key of its text. */
  title: string
  data: readonly EligibleAsset[]
}

/** From where assets earn that an invitation speaks of. */
export const SOURCES: Readonly<Record<AutoEarnPromotionState, readonly YieldSource[]>> = {
  [AutoEarnPromotionState.Hidden]: [],
  [AutoEarnPromotionState.PromoteAll]: ['staking', 'opt_in_rewards'],
  [AutoEarnPromotionState.PromoteStaking]: ['staking'],
  [AutoEarnPromotionState.PromoteOptInRewards]: ['opt_in_rewards'],
}

const getBestApr = ({ apr_estimate }: EligibleAsset) =>
  Math.max(Number(apr_estimate?.high || 0), Number(apr_estimate?.low || 0))

/** The best first. */
export const sortByApr = (assets: readonly EligibleAsset[]) =>
  assets.toSorted((one, other) => getBestApr(other) - getBestApr(one))

/** What would earn by itself, of all that the user holds or has held. */
export const getEligibleSections = (
  flow: AutoEarnPromotionState,
  assets: AutoEarnAssets['assets'],
  balances: Balances,
): readonly EligibleAssetSection[] => {
  const eligible = Object.values(assets).flatMap((entry): EligibleAsset[] => {
    if (!entry || !balances[entry.asset] || !SOURCES[flow].includes(entry.yield_source.type)) return []
    const { asset, apr_estimate, yield_source } = entry
    return [{ asset, source: yield_source.type, apr_estimate }]
  })
  const isHeld = ({ asset }: EligibleAsset) => Number(balances[asset]?.balance) > 0
  return [
    { title: 'autoEarn.youCurrentlyOwn', data: sortByApr(eligible.filter(isHeld)) },
    { title: 'autoEarn.otherAssets', data: sortByApr(eligible.filter(asset => !isHeld(asset))) },
  ].filter(({ data }) => data.length > 0)
}
