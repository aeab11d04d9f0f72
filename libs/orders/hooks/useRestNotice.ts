import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import type { OrderOutcome } from '@veltra/order-form/outcome'
import { describeRest } from '../describeTrade'

/** Tells whether an order waits, and what has become of the rest where a part of it was traded. */
export const useRestNotice = (
  outcome: OrderOutcome | undefined,
  market: Readonly<Record<'base' | 'quote', string>>,
) => useSelector((state: RootState) => describeRest(outcome, market, state))
