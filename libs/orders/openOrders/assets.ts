import { getInverseCommonAssetName } from '@veltra/api/assetNames'

/** Adds the exchange codes of the order's assets. */
export const addBaseAndQuoteToSingleOrder = <Item extends { pair: string }>(order: Item) => {
  const [base = '', quote = ''] = order.pair.split('/')
  return { ...order, base: getInverseCommonAssetName(base), quote: getInverseCommonAssetName(quote) }
}

export const addBaseAndQuoteToOrders = <Item extends { pair: string }>(
  orders: readonly Item[] | null | undefined,
) => orders?.map(addBaseAndQuoteToSingleOrder) ?? []
