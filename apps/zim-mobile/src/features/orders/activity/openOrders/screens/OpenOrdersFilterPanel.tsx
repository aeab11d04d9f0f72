import { useNavigationState } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { FilterPanel, SortByOption } from '@veltra/common-components/filter-panel'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import {
  setOpenOrdersDisplay,
  setOpenOrdersSortBy,
  setOpenOrdersSortByDirection,
} from '@veltra/orders/filters/actions'
import {
  spotOpenOrdersDisplaySelector,
  spotOpenOrdersSortBySelector,
  spotOpenOrdersSortDirectionSelector,
} from '@veltra/orders/filters/selectors'
import { type TradingFilters } from '@veltra/orders/filters/state'

const OPEN_ORDERS_FILTERS = ['openTime', 'asset', 'distanceToMarket', 'progress'] as const
const DISPLAYS: readonly TradingFilters['openOrdersDisplay'][] = ['distanceToMarket', 'orderFillProgress']

export const OpenOrderDisplayFilter = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const display = useSelector(spotOpenOrdersDisplaySelector)
  return (
    <Layout>
      <Text accessibilityRole="header" spacingBottom={3}>
        {t('Shared.settings.display')}
      </Text>
      <DropdownButton
        items={DISPLAYS.map(id => ({ id, label: t(`tradingActivity.orderDisplay.${id}`) }))}
        value={display}
        onChange={id => dispatch(setOpenOrdersDisplay(id))}
      />
    </Layout>
  )
}

/** How the open orders are sorted, and what their rows tell. Each choice shows at once in the list behind. */
export const OpenOrdersFilterPanel = () => {
  const isInsideModal = useNavigationState(
    ({ routes, index }) => routes[index - 1]?.name === Routes.OpenOrdersModal,
  )
  return (
    <FilterPanel isInsideModal={isInsideModal}>
      <SortByOption
        sortByOptions={OPEN_ORDERS_FILTERS}
        sortBySelector={spotOpenOrdersSortBySelector}
        sortByDirectionSelector={spotOpenOrdersSortDirectionSelector}
        actionSortBy={setOpenOrdersSortBy}
        actionSortByDirection={setOpenOrdersSortByDirection}
      />
      <OpenOrderDisplayFilter />
    </FilterPanel>
  )
}
