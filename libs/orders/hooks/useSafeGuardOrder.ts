import { useState } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { openOrderSelector } from '../cancelling/selectors'

/** An open order, or how it was when last seen: a screen that shows it doesn't go blank once it is filled. */
export const useSafeGuardOrder = (orderId: string) => {
  const order = useParameterizedSelector(openOrderSelector, { orderId })
  const [lastSeen, setLastSeen] = useState(order)
  if (order && order !== lastSeen) setLastSeen(order)
  return order ?? lastSeen
}
