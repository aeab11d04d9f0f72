import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { setShowOnlyOrdersForThisMarket } from '@veltra/market-data/assetPairDetails/actions'
import { showOnlyOrdersForThisMarketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isOrderCancellingSelector } from '@veltra/orders/cancelling/selectors'
import { useCancelAllOrdersAlert } from '@veltra/orders/hooks/useCancelAllOrdersAlert'
import type { OpenOrder } from '@veltra/orders/order'
import { useInstrument } from '../hooks/useInstrument'
import { getProduct } from '../product'
import { MoreOptionsButton } from './MoreOptionsButton'
import { useCancelAllOrdersForPairAlert } from './useCancelAllOrdersForPairAlert'

interface OrdersOptionsButtonProps {
  base: string
  quote: string
  instrument?: string
  /** All of them, not only those that are shown. */
  openOrdersOfAssetPair: readonly OpenOrder[]
  otherOpenOrders: readonly OpenOrder[]
}

const useCancelDialogs = ({ base, quote, instrument, openOrdersOfAssetPair }: OrdersOptionsButtonProps) => {
  const track = (event: string) => () =>
    trackEvent(event, {
      pair: base + quote,
      product: getProduct(!!instrument),
    })
  const pairAlert = useCancelAllOrdersForPairAlert({
    pairOrderIds: openOrdersOfAssetPair.map(({ orderId }) => orderId),
    type: instrument ? 'futures' : 'spot',
    onConfirmCallback: track('Market details - Cancel pair orders pressed'),
  })
  const allAlert = useCancelAllOrdersAlert({
    onConfirmCallback: track('Market details - Cancel all orders pressed'),
  })
  return { cancel: pairAlert.openDialog, cancelAll: allAlert.openDialog }
}

/** What can be done with the open orders of this market, and with all. */
export const OrdersOptionsButton = (props: OrdersOptionsButtonProps) => {
  const { base, quote, instrument, openOrdersOfAssetPair, otherOpenOrders } = props
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const showsOnlyThis = useSelector(showOnlyOrdersForThisMarketSelector)
  const isCancelling = useSelector(isOrderCancellingSelector)
  const marketDescription = useInstrument()?.marketDescription
  const hasOwn = openOrdersOfAssetPair.length > 0
  const names = { base: getCommonAssetName(base), quote: getCommonAssetName(quote), marketDescription }

  const choose = {
    showOnly: () => dispatch(setShowOnlyOrdersForThisMarket(!showsOnlyThis)),
    history: () => navigate(Routes.HistoryNavigator, { tab: instrument ? 'futuresOrders' : 'orders' }),
    ...useCancelDialogs(props),
  }
  const entries: readonly { id: keyof typeof choose; label: string; isHidden?: boolean }[] = [
    {
      id: 'showOnly',
      label: t(`MarketDetails.orderMenu.${showsOnlyThis ? 'showAllMarkets' : 'showOnlyThisMarket'}`),
    },
    { id: 'history', label: t('MarketDetails.orderMenu.history') },
    {
      id: 'cancelAll',
      label: t('MarketDetails.orderMenu.cancelAll'),
      isHidden: !hasOwn && otherOpenOrders.length === 0 && isCancelling,
    },
    {
      id: 'cancel',
      label: t(`MarketDetails.orderMenu.${instrument ? 'cancelFutures' : 'cancel'}`, names),
      isHidden: !hasOwn,
    },
  ]
  return (
    <MoreOptionsButton items={entries.filter(({ isHidden }) => !isHidden)} onChange={id => choose[id]()} />
  )
}
