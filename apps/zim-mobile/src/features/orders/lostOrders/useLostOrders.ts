import { useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { prepareOrder } from '@veltra/order-form/sentOrders/actions'
import {
  isFound as hasBeenFound,
  notedOrders$,
  type SentOrder,
  type Venue,
} from '@veltra/order-form/sentOrders/notes'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Learns which orders a market has before the next one goes out, so that a lost one can be told from them. */
export const usePrepareOrder = (venue: Venue, market: string | undefined) => {
  const dispatch = useDispatch()
  useEffect(() => {
    if (market) dispatch(prepareOrder(venue, market))
  }, [dispatch, venue, market])
}

interface Review {
  /** Whether it holds the order that was found. */
  isOf: (order: SentOrder) => boolean
  /** Nothing is on its way, so that the order would go out again. */
  isOpen: boolean
  leave: () => void
}

/** Closes the review of an order whose answer was lost, once that order is found. */
export const useLeaveOnceFound = ({ isOf, isOpen, leave }: Review) => {
  const [isFound, setIsFound] = useState(false)
  const look = useEffectEvent((orders: readonly SentOrder[]) => {
    if (orders.some(isOf)) setIsFound(true)
  })
  useEffect(() => {
    let before: ReadonlySet<string> | undefined
    const subscription = notedOrders$.subscribe(orders => {
      const found = orders.filter(hasBeenFound)
      if (before) look(found.filter(({ name }) => !before?.has(name)))
      before ??= new Set(found.map(({ name }) => name))
    })
    return () => subscription.unsubscribe()
  }, [])
  const close = useEffectEvent(leave)
  useEffect(() => {
    if (isFound && isOpen) close()
  }, [isFound, isOpen])
}
