import type { ReactElement } from 'react'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { FavoritesFilterPanel } from '../filters/components/FavoritesFilterPanel'
import { FuturesFilterPanel } from '../filters/components/FuturesFilterPanel'
import { SpotMarginFilterPanel } from '../filters/components/SpotMarginFilterPanel'

const PANELS: Partial<Record<string, () => ReactElement>> = {
  Favorites: FavoritesFilterPanel,
  SpotMargin: SpotMarginFilterPanel,
  Futures: FuturesFilterPanel,
} satisfies Record<HomeTabId, unknown>

/** How the markets of a tab are sorted and filtered. Each choice counts at once. */
export const HomeFilterPanel = () => {
  const { selectedTabId } = useParams<Routes.HomeFilterPanel>()
  const Panel = PANELS[selectedTabId]
  return Panel ? <Panel /> : null
}
