import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { openOrdersCountSelector } from '../openOrders/count'
import { useNumberOfOpenPositions } from './useNumberOfOpenPositions'

/** The names of the tabs with open orders and positions. They count only what is known. */
export const useOpenCountLabels = () => {
  const { t } = useTranslation()
  const { value, lacks, isLoading } = useSelector(openOrdersCountSelector)
  const write = (tab: string, count?: number) =>
    t(`tradingActivity.tabs.${tab}${count === undefined ? 'Uncounted' : ''}`, { count })
  return {
    orders: write('orders', isLoading || lacks.length > 0 ? undefined : value),
    positions: write('positions', useNumberOfOpenPositions()),
  }
}
