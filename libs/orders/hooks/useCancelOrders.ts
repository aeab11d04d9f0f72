import i18next from 'i18next'
import { useState } from 'react'
import { useStore } from 'react-redux'
import { TfaId } from '@veltra/api/enumerations'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { useTradingTfa } from '@veltra/security/two-factor/useTradingTfa'
import type { RootState } from '@veltra/framework/state'
import { cancelAllFuturesOrder, cancelFuturesOrders } from '@veltra/futures/slice/actions'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'
import {
  hasOpenFuturesOrdersSelector,
  isFuturesOpenOrdersLoadedSelector,
  isFuturesOrderCancellingSelector,
} from '@veltra/futures/slice/orders'
import type { TradeType } from '@veltra/market-data/tickers/Ticker'
import {
  hasTradingTfaForOrderCancellationSelector,
  tradeTfaMethodSelector,
} from '@veltra/user-account/tradingProtection'
import { useNewProtection } from '@veltra/user-account/useNewProtection'
import { cancelAllOrders, cancelOrders } from '../cancelling/actions'
import { isSpotOrderCancellingSelector, tfaRequiredToCancelOrderSelector } from '../cancelling/selectors'
import { setTradingTfa } from '@veltra/order-form/draft/actions'
import { hasOpenSpotOrdersSelector } from '../openOrders/selectors'
import { isEditOrderTfaError } from './editErrors'

/** In place of a list: every open order, spot and futures alike. */
export const CANCEL_ALL = 'all'

export interface CancelOrdersOptions {
  readonly orderIds: readonly string[] | typeof CANCEL_ALL
  readonly type?: TradeType
  readonly onSuccess?: () => void
  /**
   * Without a message when the second factor was refused. `isUnknown`: nobody knows whether the orders are cancelled; else
   * they are still as they were.
   */
  readonly onError?: (message?: string, isUnknown?: boolean) => void
  /** The user has left the prompt for the second factor. */
  readonly onCancel?: () => void
}

/** Orders that are still loading count too: the user has asked for all to be cancelled, and would take them for gone. */
const mayHaveFuturesOrders = (state: RootState) =>
  hasOpenFuturesOrdersSelector(state) ||
  (!!hasFuturesAccountSelector(state) && !isFuturesOpenOrdersLoadedSelector(state))

const tellCancelled = (orderIds: CancelOrdersOptions['orderIds']) => {
  const isOne = orderIds !== CANCEL_ALL && orderIds.length === 1
  const text = isOne ? 'orderCanceledAlert' : 'ordersCanceledAlert'
  ToastService.show({ title: i18next.t(`CreateTrade.OrderConfirmation.${text}`) })
}

/** Cancels orders, after the second factor where the account asks for it. */
export const useCancelOrders = ({ orderIds, type, onSuccess, onError, onCancel }: CancelOrdersOptions) => {
  const { dispatch, getState } = useStore<RootState>()
  /** Whether a cancellation is under way; only then the answers to the prompt are meant for this one. */
  const [isActive, setIsActive] = useState(false)

  /** Spot and futures orders go one by one, and are told of together. */
  const succeedWith = (requests: number) => {
    let left = requests
    return () => {
      setIsActive(false)
      onSuccess?.()
      left -= 1
      if (!left) tellCancelled(orderIds)
    }
  }
  const isNewlyProtected = useNewProtection()
  const fail: CancelOrdersOptions['onError'] = (message, isUnknown) => {
    // The next try then asks for the code.
    if (isEditOrderTfaError(message)) void isNewlyProtected(hasTradingTfaForOrderCancellationSelector)
    onError?.(message, isUnknown)
  }
  // A second press comes before the first has disabled the button, and would be told that the order is gone.
  const send = () => {
    if (orderIds === CANCEL_ALL) {
      const venues = [
        hasOpenSpotOrdersSelector(getState()) && cancelAllOrders,
        mayHaveFuturesOrders(getState()) && cancelAllFuturesOrder,
      ].filter(cancelAll => cancelAll !== false)
      const succeed = succeedWith(venues.length)
      venues.forEach(cancelAll => dispatch(cancelAll(succeed, fail)))
    } else if (type === 'spot' && !isSpotOrderCancellingSelector(getState())) {
      dispatch(cancelOrders(orderIds, succeedWith(1), fail))
    } else if (type === 'futures' && !isFuturesOrderCancellingSelector(getState())) {
      dispatch(cancelFuturesOrders(orderIds, succeedWith(1), fail))
    }
  }

  const { openTradingTfa } = useTradingTfa({
    enabled: isActive,
    onReceivedCode: code => {
      if (!code) return
      dispatch(setTradingTfa(code))
      setTimeout(send)
    },
    onTfaError: () => onError?.(),
    onTfaCancel: () => {
      setIsActive(false)
      onCancel?.()
    },
  })

  return {
    cancelOrders: () => {
      setIsActive(true)
      const method = tradeTfaMethodSelector(getState())
      const isCancelAll = orderIds === CANCEL_ALL
      if (method && tfaRequiredToCancelOrderSelector(getState(), { isCancelAll, type })) {
        openTradingTfa({ method, action: TfaId.Trade })
      } else setTimeout(send)
    },
  }
}
