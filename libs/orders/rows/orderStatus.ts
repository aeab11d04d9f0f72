import { upperFirst } from 'es-toolkit/string'

/** How an order ended, in the words of the user. */
export const getOrderStatus = (
  percentFill: number | null | undefined,
  status: string,
  t: (key: string) => string,
) => {
  // However much was filled, it was none of the user's doing.
  if (status === 'liquidated') return t('OrderStatus.liquidated')
  if (percentFill === 0) return t('OrderStatus.canceled')
  if (percentFill === 100) return t('OrderStatus.fullyFilled')
  if (percentFill && percentFill > 0 && percentFill < 100) return t('OrderStatus.partiallyFilled')
  return upperFirst(status.replaceAll(/[-_]/g, ' '))
}
