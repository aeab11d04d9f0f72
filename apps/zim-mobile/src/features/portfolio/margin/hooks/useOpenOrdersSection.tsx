import { useTranslation } from 'react-i18next'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useOpenOrdersData } from '@veltra/orders/hooks/useOpenOrdersData'
import { openSpotOrdersOfAssetSelector } from '@veltra/orders/openOrders/selectors'
import { OpenOrderItem } from '@veltra/orders/rows/OpenOrderItem'
import { toOpenOrderItem } from '@veltra/orders/rows/toOpenOrderItem'
import { createTradingSection } from '../components/createTradingSection'

/** The open spot orders of an asset: the newest, or all of them. */
export const useOpenOrdersSection = (assetId: string, showAll = false) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const orders = useParameterizedSelector(openSpotOrdersOfAssetSelector, { assetId })
  return {
    ...useOpenOrdersData(),
    ...createTradingSection({
      title: t('Portfolio.openOrders'),
      rows: orders,
      getKey: ({ orderId }) => `open-order-${orderId}`,
      draw: order => <OpenOrderItem {...toOpenOrderItem(order)} />,
      isWhole: showAll,
      onShowMore: () => navigate(Routes.PortfolioAssetOpenOrders, { assetId }),
    }),
  }
}
