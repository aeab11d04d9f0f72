import { useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import type { AutoEarnPromotionState } from '@veltra/earn/autoEarn'
import { useAutoEarnAssets } from '@veltra/earn/autoEarnQueries'
import { allBalancesWithHistorySelector } from '@veltra/portfolio/balances/selectors'
import { getEligibleSections } from '../eligibleAssets'

/** The assets that an invitation speaks of. While it is being accepted, none of them moves. */
export const useEligibleSections = (flow: AutoEarnPromotionState, isBusy: boolean) => {
  const { assets } = useAutoEarnAssets({ enabled: false, notifyOnChangeProps: ['data'] })
  const balances = useSelector(allBalancesWithHistorySelector)
  const sections = useMemo(() => getEligibleSections(flow, assets, balances), [flow, assets, balances])
  const [kept, setKept] = useState(sections)
  if (!isBusy && kept !== sections) setKept(sections)
  return {
    sections: isBusy ? kept : sections,
    isKnown: Object.keys(assets).length > 0 && Object.keys(balances).length > 0,
  }
}
