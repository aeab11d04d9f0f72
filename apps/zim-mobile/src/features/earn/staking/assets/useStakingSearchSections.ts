import { useMemo } from 'react'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useSearchText } from '@veltra/common-components/hooks/useSearchText'
import type { StakingAssets } from './getStakingAssets'
import { createStakingSections } from './stakingSections'

const trackFirstUse = () => trackEvent('Staking Currency Search Used')

/** The assets in their sections, and the search among them. */
export const useStakingSearchSections = (assets: StakingAssets) => {
  const { typed, text, change, reset } = useSearchText(trackFirstUse)
  const getSections = useMemo(() => createStakingSections(assets), [assets])
  const sections = useMemo(() => getSections(text), [getSections, text])
  return {
    searchTerm: typed,
    sections,
    isSearchEmpty: text !== '' && sections.length === 0,
    onSearchChange: change,
    resetSearch: reset,
  }
}
