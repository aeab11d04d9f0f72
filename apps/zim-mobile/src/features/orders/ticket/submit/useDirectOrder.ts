import { useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import { API_BM_LIMIT_EXCEEDED } from '@veltra/api/errorCodes/codes'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import {
  createOrder,
  setSuitabilityLimitConfirmationStatus,
  setTradingTfa,
  type ReduceOnlyReason,
} from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { hasTradingTfaForOrderCreationSelector } from '@veltra/user-account/tradingProtection'
import { useNewProtection } from '@veltra/user-account/useNewProtection'
import { useSuitabilityQuestion } from '../hooks/useSuitabilityQuestion'
import { useTradingCode } from '../hooks/useTradingCode'
import { showLimitExceeded, showOrderPlaced } from '../orderToasts'

interface DirectOrderOptions {
  onReduceOnly: (reason: ReduceOnlyReason) => void
  /** An order goes out without a prompt, so that nothing but a pause keeps a second press away. */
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
  const hasLeft = useRef(false)
  useUnmount(() => {
    hasLeft.current = true
  })
  const end = () => {
    isUnderWay.current = false
  }

  const isNewlyProtected = useNewProtection()
  const askAfterAll = async () => {
    // Where a code was sent, that one was wrong, and the next can be typed at once.
    if (hasTradingTfaForOrderCreationSelector(getState())) return end()
    const isNew = await isNewlyProtected(hasTradingTfaForOrderCreationSelector)
    end()
    if (isNew && !hasLeft.current) begin()
  }

  const send = () => {
    const order = checked.current
    if (!order || isUnderWay.current || loadingActionSelector(getState(), createOrder.type)) return
    isUnderWay.current = true
    dispatch(
      createOrder(order, {
        onCreated: (...placed) => {
          showOrderPlaced(...placed)
          end()
          dispatch(setSuitabilityLimitConfirmationStatus(null))
        },
        onEcpError: reason => {
          onReduceOnly(reason)
          end()
        },
        onFailed: (_error, code) => {
          if (code !== API_BM_LIMIT_EXCEEDED) end()
          else if (hasLeft.current) showLimitExceeded()
          else askWhetherSuitable()
        },
        onTfaError: () => void askAfterAll(),
        onUnknown: end,
      }),
    )
  }

  const begin = useTradingCode({
    enabled: useSelector(skipOrderConfirmationSelector),
    onReady: code => {
      if (code) dispatch(setTradingTfa(code))
      else onSentAtOnce()
      send()
    },
  })
  const askWhetherSuitable = useSuitabilityQuestion({
    onConfirmed: () => {
      end()
      begin()
    },
    onCanceled: end,
  })
  return (order: ReviewedOrder) => {
    checked.current = order
    begin()
  }
}
