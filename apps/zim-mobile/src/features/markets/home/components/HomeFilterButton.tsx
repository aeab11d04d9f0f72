import { useSelector } from 'react-redux'
import { FilterButton } from '@veltra/common-components/filter-panel/FilterButton'
import {
  favoritesFiltersCountSelector,
  futuresFilterCountSelector,
  spotMarginFiltersCountSelector,
} from '@veltra/market-data/assetsList/filterCounts'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

const COUNTS = {
  Favorites: favoritesFiltersCountSelector,
  SpotMargin: spotMarginFiltersCountSelector,
  Futures: futuresFilterCountSelector,
}

interface HomeFilterButtonProps {
  selectedTabId: HomeTabId
  accessibilityLabel: string
}

/** Opens the filters of a tab, and tells how many of them are set. */
export const HomeFilterButton = ({ selectedTabId, accessibilityLabel }: HomeFilterButtonProps) => {
  const { navigate } = useNavigation()
  return (
    <FilterButton
      label={accessibilityLabel}
      count={useSelector(COUNTS[selectedTabId])}
      onPress={() => navigate(Routes.HomeFilterPanel, { selectedTabId })}
    />
  )
}
