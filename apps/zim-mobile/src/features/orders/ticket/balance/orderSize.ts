import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import type { RootState } from '@veltra/framework/state'
import { calculateAmount, calculateTotal, calculateValueByPercentage } from '@veltra/order-form/amounts'
import { currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { getTotalDecimals, getTrailingOffset } from '@veltra/orders/form/linkValues'
import { tradeAssetPairSelector } from '@veltra/orders/form/market'
import { isSizedByTotalSelector, orderMaximumSelector } from './orderMaximum'

/** Amount and total of the order that takes this much of what the user can trade. */
export const getOrderSize = (state: RootState, percent: number) => {
  const form = currentOrderFormSelector(state)
  const pair = tradeAssetPairSelector(state)
  const totalDecimals = getTotalDecimals(pair)
  const price = isTriggerWithLimitPriceOrderType(form.orderType) ? form.price2 : form.price
  const offset = getTrailingOffset(form, pair)
  const maximum = orderMaximumSelector(state)

  if (isSizedByTotalSelector(state)) {
    const total = calculateValueByPercentage(maximum, percent, totalDecimals)
    return { total, amount: price ? calculateAmount(total, price, pair, offset) : undefined }
  }
  const amount = calculateValueByPercentage(maximum, percent, pair?.lot_decimals ?? 0)
  return { amount, total: price ? calculateTotal(amount, price, totalDecimals, offset) : undefined }
}
