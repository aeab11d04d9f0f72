import type { RootState } from '@veltra/framework/state'

export const spotOpenOrdersSortBySelector = ({ tradingFilters }: RootState) => tradingFilters.openOrdersSortBy
export const spotOpenOrdersSortDirectionSelector = ({ tradingFilters }: RootState) =>
  tradingFilters.openOrdersSortByDirection
export const spotOpenOrdersDisplaySelector = ({ tradingFilters }: RootState) =>
  tradingFilters.openOrdersDisplay
export const spotOpenPositionsSortBySelector = ({ tradingFilters }: RootState) =>
  tradingFilters.openPositionsSortBy
export const spotOpenPositionsSortByDirectionSelector = ({ tradingFilters }: RootState) =>
  tradingFilters.openPositionsSortByDirection

/** Between the tabs at the top of the trading lists and what lies below: a step of the theme's spacing. */
export const TOP_TABS_BOTTOM_SPACING = 4

const count = (...choices: boolean[]) => String(choices.filter(Boolean).length || '')

/** How many choices differ from the usual ones, for the badge of the filter button; empty for none. */
export const openOrdersFiltersCountSelector = (state: RootState) =>
  count(
    spotOpenOrdersSortBySelector(state) !== 'openTime' ||
      spotOpenOrdersSortDirectionSelector(state) !== 'desc',
    spotOpenOrdersDisplaySelector(state) !== 'distanceToMarket',
  )
export const openPositionsFiltersCountSelector = (state: RootState) =>
  count(
    spotOpenPositionsSortBySelector(state) !== 'initialMargin' ||
      spotOpenPositionsSortByDirectionSelector(state) !== 'desc',
  )
