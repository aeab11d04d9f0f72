import { useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import {
  createOrder,
  setSuitabilityLimitConfirmationStatus,
  setTradingTfa,
  type PlacedOrder,
  type ReduceOnlyReason,
} from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { useOrderRequest } from '../../lostOrders/useOrderRequest'
import { useRefusal } from '../hooks/useRefusal'
import { useTradingCode } from '../hooks/useTradingCode'
import { showOrderEnd } from '../orderToasts'

interface DirectOrderOptions {
  onReduceOnly: (reason: ReduceOnlyReason) => void
  /** No prompt has come before. */
  onSentAtOnce: () => void
}

/**
 * Sends an order as it was checked, without a review, after the second factor where the account asks for it. One order is under
 * way at a time, from the request until its end is known; that includes the question whether it suits the user.
 */
export const useDirectOrder = ({ onReduceOnly, onSentAtOnce }: DirectOrderOptions) => {
  const { dispatch, getState } = useStore<RootState>()
  const isUnderWay = useRef(false)
  const checked = useRef<ReviewedOrder>(undefined)
  const finish = () => {
    isUnderWay.current = false
  }
  const show = (end: MoneyEnd<PlacedOrder>) => {
    if (checked.current) showOrderEnd(end, checked.current, getState())
  }
  const handleRefusal = useRefusal({
    about: createOrder.type,
    tell: error => show({ name: 'refused', error }),
    onRetry: () => {
      finish()
      begin()
    },
    onOver: finish,
    onReduceOnly: reason => {
      finish()
      onReduceOnly(reason)
    },
  })
  const handleEnd = (end: MoneyEnd<PlacedOrder>) => {
    if (end.name === 'refused') return void handleRefusal(end.error)
    if (end.name === 'accepted') dispatch(setSuitabilityLimitConfirmationStatus(null))
    show(end)
    finish()
  }
  const request = useOrderRequest(handleEnd)

  const send = async () => {
    const order = checked.current
    if (!order || isUnderWay.current || loadingActionSelector(getState(), createOrder.type)) return
    isUnderWay.current = true
    handleEnd(await request(order.pair, tell => createOrder(order, tell)))
  }

  const begin = useTradingCode({
    about: createOrder.type,
    enabled: useSelector(skipOrderConfirmationSelector),
    onReady: code => {
      if (code) dispatch(setTradingTfa(code))
      else onSentAtOnce()
      void send()
    },
  })
  return (order: ReviewedOrder) => {
    checked.current = order
    begin()
  }
}
