import { useSelector } from 'react-redux'
import { Button } from '@veltra/design/button'
import { Filter } from '@veltra/design/icons/Filter'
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
  const count = useSelector(COUNTS[selectedTabId])
  return (
    <Button
      size="xs"
      emphasis="medium"
      tone="neutral"
      iconLeft={Filter}
      text={count}
      accessibilityLabel={count ? `${accessibilityLabel} ${count}` : accessibilityLabel}
      onPress={() => navigate(Routes.HomeFilterPanel, { selectedTabId })}
    />
  )
}
