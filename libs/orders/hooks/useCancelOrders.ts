import { useState } from 'react'
import { useStore } from 'react-redux'
import { TfaId } from '@veltra/api/enumerations'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { cancelAllFuturesOrder, cancelFuturesOrders } from '@veltra/futures/slice/actions'
import { hasOpenFuturesOrdersSelector, isFuturesOpenOrdersLoadedSelector } from '@veltra/futures/slice/orders'
import type { TradeType } from '@veltra/market-data/tickers/Ticker'
import type { CancelEnd, TellCancellation } from '@veltra/order-form/cancellation'
import { setTradingTfa } from '@veltra/order-form/draft/actions'
import { useTradingTfa } from '@veltra/security/two-factor/useTradingTfa'
import {
  hasTradingTfaForOrderCancellationSelector,
  tradeTfaMethodSelector,
} from '@veltra/user-account/tradingProtection'
import { cancelAllOrders, cancelOrders } from '../cancelling/actions'
import { CANCELLATION, showCancelNotice } from '../cancelling/notice'
import { mayHaveSpotOrdersSelector, tfaRequiredToCancelOrderSelector } from '../cancelling/selectors'
import { explainRefusal } from '../form/refusal'
import { useRefusedCode } from './useRefusedCode'
import { useSafeGuardOrder } from './useSafeGuardOrder'

/** In place of a list: every open order, spot and futures alike. */
export const CANCEL_ALL = 'all'

export interface CancelOrdersOptions {
  readonly orderIds: readonly string[] | typeof CANCEL_ALL
  readonly type?: TradeType
  /** All of them are canceled. */
  readonly onSuccess?: () => void
  /** `isUnknown`: nobody knows whether the orders are canceled. Else each is still open, or has been filled. */
  readonly onError?: (isUnknown: boolean) => void
  /** The user has left the prompt for the second factor. */
  readonly onCancel?: () => void
}

type CreateRequest = (tell: TellCancellation) => Action

/** Orders that are still loading count too: the user has asked for all to be canceled, and would take them for gone. */
const mayHaveFuturesOrders = (state: RootState) =>
  hasOpenFuturesOrdersSelector(state) || !isFuturesOpenOrdersLoadedSelector(state)

const createRequests = (
  { orderIds, type }: CancelOrdersOptions,
  state: RootState,
): readonly CreateRequest[] => {
  if (orderIds === CANCEL_ALL) {
    return [
      ...(mayHaveSpotOrdersSelector(state) ? [cancelAllOrders] : []),
      ...(mayHaveFuturesOrders(state) ? [cancelAllFuturesOrder] : []),
    ]
  }
  if (type === 'spot') return [tell => cancelOrders(orderIds, tell)]
  return type === 'futures' ? [tell => cancelFuturesOrders(orderIds, tell)] : []
}

const isCodeRefused = (end: CancelEnd) => end.name === 'refused' && explainRefusal(end.error).name === 'code'

/**
 * Cancels orders, after the second factor where the account asks for it, and tells what has become of them. Spot and futures
 * orders go one by one, and are told of together.
 */
export const useCancelOrders = (options: CancelOrdersOptions) => {
  const { orderIds, type, onSuccess, onError, onCancel } = options
  const { dispatch, getState } = useStore<RootState, Action>()
  const [isCancelling, setIsCancelling] = useState(false)
  const mayAskForCode = useRefusedCode({
    isNeeded: hasTradingTfaForOrderCancellationSelector,
    about: CANCELLATION,
  })
  // It may be filled before its cancellation is sent.
  const order = useSafeGuardOrder(orderIds[0] ?? '')

  const send = async () => {
    ToastService.takeBack(CANCELLATION)
    const requests = createRequests(options, getState())
    setIsCancelling(true)
    const ends = await Promise.all(
      requests.map(create => new Promise<readonly CancelEnd[]>(resolve => void dispatch(create(resolve)))),
    ).then(all => all.flat())
    setIsCancelling(false)
    if (ends.some(isCodeRefused)) return (await mayAskForCode()) ? begin() : onError?.(false)
    showCancelNotice(ends, getState(), order?.pair)
    if (ends.every(({ name }) => name === 'canceled')) onSuccess?.()
    else onError?.(ends.some(({ name }) => name === 'unknown'))
  }

  const { openTradingTfa } = useTradingTfa({
    onReceivedCode: code => {
      if (!code) return
      dispatch(setTradingTfa(code))
      void send()
    },
    onTfaCancel: onCancel,
  })
  const begin = () => {
    const method = tradeTfaMethodSelector(getState())
    const isCancelAll = orderIds === CANCEL_ALL
    if (method && tfaRequiredToCancelOrderSelector(getState(), { isCancelAll, type })) {
      openTradingTfa({ method, action: TfaId.Trade })
    } else void send()
  }
  return { cancelOrders: begin, isCancelling }
}
