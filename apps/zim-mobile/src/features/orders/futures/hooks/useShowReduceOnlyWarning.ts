import { useSelector } from 'react-redux'
import { showReduceOnlyWarningSelector } from '@veltra/app-shared/flags/featureSelectors'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useFuturesPositionSubset } from '@veltra/futures/hooks'
import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'

const FIELDS = ['type', 'volume_open'] as const

type Order = Pick<FuturesOrderSummary, 'instrument' | 'tradeType' | 'amount' | 'reduceOnly'>

/** Whether a reduce-only order is larger than the position that it can reduce. */
export const useShowReduceOnlyWarning = ({ instrument, tradeType, amount, reduceOnly }: Order) => {
  const isOffered = useSelector(showReduceOnlyWarningSelector)?.futures === true
  const { type, volume_open: volume } = useFuturesPositionSubset(instrument, FIELDS) ?? {}
  if (!isOffered || !reduceOnly || !type || !volume) return false
  return type !== tradeType && new NumberValue(amount).gt(volume)
}
