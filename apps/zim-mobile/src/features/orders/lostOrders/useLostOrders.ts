import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { prepareOrder } from '@veltra/order-form/sentOrders/actions'
import { notedOrders$, type SentOrder, type Venue } from '@veltra/order-form/sentOrders/notes'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Learns which orders a market has before the next one goes out, so that a lost one can be told from them. */
export const usePrepareOrder = (venue: Venue, market: string | undefined) => {
  const dispatch = useDispatch()
  useEffect(() => {
    if (market) dispatch(prepareOrder(venue, market))
  }, [dispatch, venue, market])
}

/** Runs once an order is found whose answer was lost, such as to close the review in which it would go out again. */
export const useFoundOrder = (onFound: (order: SentOrder) => void) => {
  const handle = useEffectEvent(onFound)
  useEffect(() => {
    const before = new Set<string>()
    let isFirst = true
    const subscription = notedOrders$.subscribe(orders => {
      const found = orders.filter(({ name, end }) => end?.name === 'found' && !before.has(name))
      found.forEach(({ name }) => before.add(name))
      if (!isFirst) found.forEach(handle)
      isFirst = false
    })
    return () => subscription.unsubscribe()
  }, [])
}
