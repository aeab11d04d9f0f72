import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'

/** The size of an order as amounts of its base asset are written; empty without a pair. */
export const useOrderSize = ({ pair, size }: { pair?: string; size: number | string }) => {
  const [assetId = ''] = (pair ?? '').split('/')
  const formatter = useAmountFormatter(assetId)
  return pair ? formatter.format(size) : ''
}
