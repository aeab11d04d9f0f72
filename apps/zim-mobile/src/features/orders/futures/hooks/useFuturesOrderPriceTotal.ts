import { useSelector } from 'react-redux'
import { isLimitOrderType, isTriggerMarketOrderType } from '@veltra/app-shared/utils/orders'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { calculateTotalWithOffset, isNumberValueEq } from '@veltra/order-form/amounts'
import { getForm } from '../forms'
import { useFuturesOrderCurrentPrice } from './useFuturesOrderCurrentPrice'

/** The price at which the order of a form counts, and what it comes to. */
export const useFuturesOrderPriceTotal = (isEstimate = false, decimals = 2, isEditing = false) => {
  const form = getForm(isEditing)
  const orderType = useSelector(form.orderType)
  const side = useSelector(form.side) ?? 'buy'
  const size = useSelector(form.size, isNumberValueEq)
  const limitPrice = useSelector(form.limitPrice, isNumberValueEq)
  const stopPrice = useSelector(form.stopPrice, isNumberValueEq)
  const trailingOffset = useSelector(form.trailingDeviation, isNumberValueEq)
  const trailingUnit = useSelector(form.trailingUnit)
  const marketPrice = useFuturesOrderCurrentPrice(useSelector(form.symbol), side)

  const isTriggered = isTriggerMarketOrderType(orderType) && orderType !== 'trailing-stop'
  const price = isLimitOrderType(orderType) ? limitPrice : isTriggered ? stopPrice : marketPrice

  /** Of an order of any size. */
  const getTotal = (amount: NumberValue | null) =>
    calculateTotalWithOffset(
      orderType,
      side,
      amount,
      price,
      trailingUnit,
      trailingOffset,
      decimals,
      isEstimate,
    )
  return { effectivePrice: price, getTotal, ...getTotal(size) }
}
