import { useNavigationState } from '@react-navigation/native'
import { FilterPanel, SortByOption } from '@veltra/common-components/filter-panel'
import { Routes } from '@veltra/navigation/Routes'
import { setOpenPositionsSortBy, setOpenPositionsSortByDirection } from '@veltra/orders/filters/actions'
import {
  spotOpenPositionsSortByDirectionSelector,
  spotOpenPositionsSortBySelector,
} from '@veltra/orders/filters/selectors'

const OPEN_POSITIONS_FILTERS = ['initialMargin', 'asset', 'pnl'] as const

/** How the open positions are sorted. Each choice shows at once in the list behind. */
export const OpenPositionsFilterPanel = () => {
  const isInsideModal = useNavigationState(
    ({ routes, index }) => routes[index - 1]?.name === Routes.OpenPositionsModal,
  )
  return (
    <FilterPanel isInsideModal={isInsideModal}>
      <SortByOption
        sortByOptions={OPEN_POSITIONS_FILTERS}
        sortBySelector={spotOpenPositionsSortBySelector}
        sortByDirectionSelector={spotOpenPositionsSortByDirectionSelector}
        actionSortBy={setOpenPositionsSortBy}
        actionSortByDirection={setOpenPositionsSortByDirection}
      />
    </FilterPanel>
  )
}
