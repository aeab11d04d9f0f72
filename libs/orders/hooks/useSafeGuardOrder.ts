import { useParameterizedSelector } from '@veltra/framework/hooks'
import { openOrderSelector } from '../cancelling/selectors'
import { useLastSeen } from './useLastSeen'

/** An open order, or how it was when last seen: a screen that shows it doesn't go blank once it is filled. */
export const useSafeGuardOrder = (orderId: string) =>
  useLastSeen(useParameterizedSelector(openOrderSelector, { orderId }))
