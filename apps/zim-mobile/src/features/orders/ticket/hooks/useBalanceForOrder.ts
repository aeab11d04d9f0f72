import { useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { calculateTotal } from '@veltra/order-form/amounts'
import { tradeTypeSelector } from '@veltra/order-form/draft/selectors'
import { GetFormattedOpenOrder } from '@veltra/orders/openOrders/selectors'
import { AvailableSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { useBalanceFormatter } from '@veltra/order-form/useAmountFormatter'
import { useEditOrder } from '../../activity/detail/EditOrderContext'
import { getValueDecimals } from './getValueDecimals'

/** What the order that the screen edits holds already, in the asset that it spends. */
export const reservedSelector = (state: RootState, { orderId }: { orderId: string }) => {
  const order = GetFormattedOpenOrder(state, { orderId })
  if (!order) return null
  if (tradeTypeSelector(state) === 'sell') return order.size
  return calculateTotal(order.size, order.price2 ?? order.price, getValueDecimals(state, order)).toNumber()
}

/** What an order may spend: the quote asset for a buy, the base asset for a sell. */
export const useBalanceForOrder = (base: string, quote: string) => {
  // Each edit gives the order another id than the screen was opened with.
  const { orderId } = useEditOrder()
  const assetId = useSelector(tradeTypeSelector) === 'buy' ? quote : base
  const available = useParameterizedSelector(AvailableSpotBalanceSelector, { assetName: assetId })
  const reserved = useParameterizedSelector(reservedSelector, { orderId })
  const formatter = useBalanceFormatter(assetId)
  const balance = reserved === null ? available : new NumberValue(available ?? 0).add(reserved).toNumber()
  return {
    assetId,
    balance,
    formattedBalance: available === null || balance === null ? null : formatter.format(balance),
  }
}
