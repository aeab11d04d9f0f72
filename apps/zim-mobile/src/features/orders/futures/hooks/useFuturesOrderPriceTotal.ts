import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { isLimitOrderType, isTriggerMarketOrderType } from '@veltra/app-shared/utils/orders'
import { calculateTotalWithOffset, isNumberValueEq } from '@veltra/orders/form/amounts'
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
  const priceText = price?.toString()

  const total = useMemo(
    () =>
      calculateTotalWithOffset(
        orderType,
        side,
        size,
        priceText,
        trailingUnit,
        trailingOffset,
        decimals,
        isEstimate,
      ),
    [orderType, side, size, priceText, trailingUnit, trailingOffset, decimals, isEstimate],
  )
  return { effectivePrice: price, ...total }
}
