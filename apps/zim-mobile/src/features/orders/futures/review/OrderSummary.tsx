import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { TriggerSignal } from '@veltra/api/enumerations'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { trackEvent } from '@veltra/app-shared/tracking'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { SwipeToConfirm } from '@veltra/design/swipe-to-confirm'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import {
  hasLeveragePreferenceByInstrument,
  leverageOfMarketSelector,
} from '@veltra/futures/orderForm/selectors'
import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'
import { calculateTotalWithOffset } from '@veltra/order-form/amounts'
import { isUndecided, type OrderOutcome } from '@veltra/order-form/outcome'
import { isAccepted, OrderSummaryHeaderIcon } from '@veltra/order-form/summary/OrderSummaryHeaderIcon'
import { useSweepCheck } from '@veltra/order-form/useSweepCheck'
import { OrderSummaryTitle } from '@veltra/orders/details/OrderSummaryTitle'
import { isSetOff } from '@veltra/orders/form/isSetOff'
import { useRestNotice } from '@veltra/orders/hooks/useRestNotice'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { getJump, useReviewTicker } from '../../hooks/useReviewTicker'
import { OrderReviewDetails } from '../../ticket/review/OrderReviewDetails'
import { useFuturesOrderCurrentPrice } from '../hooks/useFuturesOrderCurrentPrice'
import { useShowReduceOnlyWarning } from '../hooks/useShowReduceOnlyWarning'
import type { FuturesOrderStatus } from './useFuturesConfirmation'

/** Market orders follow the market until they are sent. */
const useOrderTotal = (order: FuturesOrderSummary, isSent: boolean) => {
  const { orderType, tradeType, amount, price, price2 = 0, instrument } = order
  const currentPrice = useFuturesOrderCurrentPrice(instrument, tradeType).toNumber()
  const [firstPrice] = useState(currentPrice)
  const [marketPrice, setMarketPrice] = useState(currentPrice)
  if (!isSent && marketPrice !== currentPrice) setMarketPrice(currentPrice)
  const isAtMarket = orderType === 'market' || orderType === 'trailing-stop'
  const effectivePrice = isTriggerWithLimitPriceOrderType(orderType) ? price2 : price
  const { total } = calculateTotalWithOffset(
    orderType,
    tradeType,
    amount,
    isAtMarket ? marketPrice : effectivePrice,
    order.trailingStopDeviationUnit,
    order.trailingStopMaxDeviation,
    2,
  )
  return {
    total: total?.toNumber() ?? 0,
    jump: isAtMarket && !isSent ? getJump(firstPrice, marketPrice) : undefined,
  }
}

/** Open orders name any signal but the mark price, whose short name is for the bar of a market. */
const getSignalText = ({ trigger }: FuturesOrderSummary) =>
  trigger && trigger !== 'mark' ? trigger : 'markPrice'

/** Reports a warning each time it turns up. */
const useWarningTracking = (isShown: boolean, event: string, properties?: object) => {
  const report = useEffectEvent(() => trackEvent(event, { ...properties }))
  useEffect(() => {
    if (isShown) report()
  }, [isShown])
}

const useEndNotice = (
  status: FuturesOrderStatus,
  outcome: OrderOutcome | undefined,
  order: FuturesOrderSummary,
) => {
  const { t } = useTranslation()
  const restNotice = useRestNotice(outcome, order)
  if (isUndecided(order, outcome)) return t('CreateFuturesTrade.outcomeUnknown')
  return status === 'unfilled' ? t('CreateTrade.OrderConfirmation.foundNothing') : restNotice
}

interface OrderSummaryProps {
  orderStatus: FuturesOrderStatus
  tradeDetails: FuturesOrderSummary
  /** The exchange works on the order, or on telling what became of it. */
  isBusy?: boolean
  /** What the exchange has made of the order. */
  outcome?: OrderOutcome
  notice?: string
  onDone: () => void
  onSwipeComplete: () => void
}

/** The order as the exchange will get it, with its warnings, and the control that confirms it. */
export const OrderSummary = ({
  orderStatus,
  tradeDetails,
  isBusy = false,
  outcome,
  notice,
  onDone,
  onSwipeComplete,
}: OrderSummaryProps) => {
  const { t } = useTranslation()
  const { base, quote, instrument } = tradeDetails
  const isOver = orderStatus === 'unfilled' || isAccepted(orderStatus)
  const { total, jump } = useOrderTotal(tradeDetails, isOver || orderStatus === 'sending')
  const endNotice = useEndNotice(orderStatus, outcome, tradeDetails)
  const { fatFinger: fatFingerDetails, state: check, missing } = useSweepCheck(tradeDetails)
  const isFatFingerWarning = !isOver && fatFingerDetails !== null
  const isReduceOnlyWarning = useShowReduceOnlyWarning(tradeDetails) && !isOver
  const isIsolated = useParameterizedSelector(hasLeveragePreferenceByInstrument, { instrument })
  const leverage = useParameterizedSelector(leverageOfMarketSelector, { instrument })
  const blindNotice = missing && !isOver ? t(`CreateTrade.OrderConfirmation.fatFinger.${missing}`) : undefined
  const jumpNotice = jump
    ? t('CreateTrade.OrderConfirmation.priceMoved', { change: formatPercentage(jump, false, true) })
    : undefined
  const ticker = useReviewTicker(tradeDetails, isOver)
  const isReached = !isOver && isSetOff(tradeDetails, ticker)
  const triggerNotice = isReached ? t('CreateTrade.OrderConfirmation.triggerReached') : undefined
  const reduceOnlyNotice = isReduceOnlyWarning
    ? t('orderForm.reducePositionWarning', { context: 'larger' })
    : undefined
  const warnings =
    [blindNotice, triggerNotice, jumpNotice, reduceOnlyNotice].filter(Boolean).join(' ') || null
  useWarningTracking(
    isFatFingerWarning,
    'Futures Order - Fat Finger Warning Visible',
    fatFingerDetails ?? undefined,
  )
  useWarningTracking(isReduceOnlyWarning, 'Reduce only confirmation warning')

  return (
    <Layout gap={5}>
      <Layout align="center">
        <OrderSummaryHeaderIcon {...{ base, quote, orderStatus, isFatFingerWarning }} />
        <OrderSummaryTitle
          {...tradeDetails}
          {...{ leverage, isFatFingerWarning, isIsolated }}
          // What was refused is reviewed again.
          orderStatus={isOver ? orderStatus : null}
        />
      </Layout>
      <OrderReviewDetails
        {...tradeDetails}
        // What a futures order costs or closes is told elsewhere.
        feeEstimation={undefined}
        leverage={leverage}
        // Futures have signals of their own; the review only looks up the text of one.
        trigger={getSignalText(tradeDetails) as TriggerSignal}
        closeTrailingStopDeviationUnit="percent"
        total={tradeDetails.isTraded ? tradeDetails.total : total}
        isOutcomeUnknown={outcome?.rest === 'unknown'}
        isFatFingerWarning={isFatFingerWarning}
        fatFingerDetails={fatFingerDetails}
        notification={notice ?? endNotice ?? warnings}
      />
      {isOver ? (
        <Button text={t('Shared.done')} onPress={onDone} />
      ) : (
        <SwipeToConfirm
          text={t('Shared.swipeToConfirm')}
          isLoading={isBusy || orderStatus === 'sending' || check === 'checking'}
          onComplete={onSwipeComplete}
        />
      )}
    </Layout>
  )
}
