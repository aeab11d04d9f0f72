import { useSelector } from 'react-redux'
import { showReduceOnlyWarningSelector } from '@veltra/app-shared/flags/featureSelectors'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useFuturesPositionSubset } from '@veltra/futures/hooks'
import { activeFuturesCreateOrderFormSelector } from '@veltra/futures/orderForm/selectors'

const FIELDS = ['type', 'volume_open'] as const

/** Whether a reduce-only order is larger than the position that it can reduce. */
export const useShowReduceOnlyWarning = (instrument: string) => {
  const isOffered = useSelector(showReduceOnlyWarningSelector)?.futures === true
  const form = useSelector(activeFuturesCreateOrderFormSelector)
  const { type, volume_open: volume } = useFuturesPositionSubset(instrument, FIELDS) ?? {}
  if (!isOffered || !form?.reduceOnly || !form.size || !type || !volume) return false
  return type !== form.side && new NumberValue(form.size).gt(volume)
}
