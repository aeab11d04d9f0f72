import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { config } from '@veltra/app-shared/config'
import {
  canadaRegulatoryEnabledSelector,
  showReduceOnlyWarningSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { openInDeviceBrowser } from '@veltra/app-shared/openInDeviceBrowser'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { StakingBanner } from '@veltra/earn/stakingBanner/StakingBanner'
import { NumberValue } from '@veltra/framework/NumberValue'
import { OrderSummaryHeaderIcon } from '@veltra/order-form/summary/OrderSummaryHeaderIcon'
import { OrderSummaryTitle } from '@veltra/orders/details/OrderSummaryTitle'
import { isUndecided, type OrderOutcome } from '@veltra/order-form/outcome'
import { isCloseSetOff } from '@veltra/orders/form/isSetOff'
import { useRestNotice } from '@veltra/orders/hooks/useRestNotice'
import type { FatFinger } from '@veltra/order-form/fatFinger'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { useSweepCheck } from '@veltra/order-form/useSweepCheck'
import type { ReduceOnlyReason } from '@veltra/order-form/draft/actions'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import type { ConfirmationStatus } from '../hooks/useConfirmation'
import { OrderReviewDetails } from '../OrderReviewDetails'
import { ConfirmAction } from './ConfirmAction'

/** In points: below it, the big offer to earn needs the room of the order's options. */
const TALL_WINDOW = 750

interface OrderSummaryProps {
  tradeDetails: TradeDetails
  orderStatus: ConfirmationStatus
  /** What the exchange has made of the order. */
  outcome?: OrderOutcome
  /** By how many per cent the market has left the price at which the review began. */
  priceJump?: number
  /** The market is past the price for which the order is to wait. */
  isReached?: boolean
  onDone: () => void
  onSwipeComplete: () => void
}

const REASONS: Readonly<Record<ReduceOnlyReason, string>> = {
  'reduce-only': 'Order_Reduce_only',
  'non-ecp': 'Order_Reduce_only_Non-ECP',
  tier: 'Order_Reduce_only_Insufficient_Tier',
}

const useNotice = (props: OrderSummaryProps) => {
  const { tradeDetails, orderStatus: status, priceJump, isReached, outcome } = props
  const { effectOnPosition, reduceOnly, base, amount, tradedBefore } = tradeDetails
  const { format } = useAmountFormatter(base)
  const restNotice = useRestNotice(outcome, tradeDetails)
  const { t } = useTranslation()
  const isReviewed = status.name === 'review'
  const warnsOfReductions = useSelector(showReduceOnlyWarningSelector).spot
  if (status.name === 'rejected') {
    const error = `Errors.${REASONS[status.reason]}`
    return `${t(`${error}.title`)}. ${t(`${error}.message`)}`
  }
  if (status.name === 'unfilled') return t('CreateTrade.OrderConfirmation.foundNothing')
  if (isUndecided(tradeDetails, outcome)) return t('CreateFuturesTrade.outcomeUnknown')
  if (restNotice) return restNotice
  const isClosing = effectOnPosition === 'closes'
  const { tradeType, orderType, quote, leverage, closingCondition } = tradeDetails
  const buysBack = tradeType === 'sell' && !leverage && closingCondition.orderType
  const warnings = [
    isReviewed && isReached && t('CreateTrade.OrderConfirmation.triggerReached'),
    isReviewed &&
      buysBack &&
      t('CreateTrade.OrderConfirmation.closeBuysBack', { asset: getCommonAssetName(base) }),
    isReviewed && isCloseSetOff(tradeDetails) && t('CreateTrade.OrderConfirmation.closeReached'),
    isReviewed &&
      orderType === 'settle-position' &&
      t(`CreateTrade.OrderConfirmation.settles.${tradeType}`, {
        base: getCommonAssetName(base),
        quote: getCommonAssetName(quote),
      }),
    isReviewed &&
      priceJump &&
      t('CreateTrade.OrderConfirmation.priceMoved', { change: formatPercentage(priceJump, false, true) }),
    isClosing && t('orderForm.reducePositionWarning', { context: 'larger' }),
    isReviewed &&
      tradedBefore &&
      t('CreateTrade.OrderConfirmation.partlyWaits', {
        traded: format(tradedBefore),
        size: format(new NumberValue(amount).add(tradedBefore)),
        asset: getCommonAssetName(base),
      }),
    effectOnPosition &&
      !isClosing &&
      (warnsOfReductions || reduceOnly) &&
      t('orderForm.reducePositionWarning'),
  ]
  return warnings.filter(Boolean).join(' ') || null
}

/** A sum of money buys less where the order sweeps the book. */
const getExpectedAmount = ({ amount, total, isTotalFixed }: TradeDetails, fatFinger: FatFinger | null) =>
  isTotalFixed && fatFinger ? new NumberValue(total).divide(fatFinger.averageEntryPrice).toNumber() : amount

/** What a purchase has brought the user, who may have paid the fee out of it. */
const getBoughtAmount = ({ amount, base, feeCurrency, feeEstimation }: TradeDetails) =>
  feeCurrency === base ? new NumberValue(amount).subtract(feeEstimation ?? 0).toNumber() : amount

/** The order under review, and how it went. */
export const OrderSummary = (props: OrderSummaryProps) => {
  const { tradeDetails, orderStatus, outcome, onDone, onSwipeComplete } = props
  const { t } = useTranslation()
  const { base, quote, leverage, reduceOnly, orderType, tradeType } = tradeDetails
  const status = orderStatus.name
  const isAccepted = status === 'created' || status === 'edited'
  const { fatFinger, state: check, missing } = useSweepCheck(tradeDetails)
  const isFatFingerWarning = !!fatFinger && !isAccepted && status !== 'unfilled'
  const notice = useNotice(props)
  const isTall = useWindowDimensions().height >= TALL_WINDOW
  const [isBannerBig, setIsBannerBig] = useState(false)

  const report = useEffectEvent(() => trackEvent('Order - Fat Finger Warning Visible', { ...fatFinger }))
  useEffect(() => {
    if (isFatFingerWarning) report()
  }, [isFatFingerWarning])

  return (
    <>
      <Layout align="center" spacingTop={3}>
        <OrderSummaryHeaderIcon
          base={base}
          quote={quote}
          orderStatus={status}
          isFatFingerWarning={isFatFingerWarning}
        />
      </Layout>
      <OrderSummaryTitle
        {...tradeDetails}
        amount={getExpectedAmount(tradeDetails, isFatFingerWarning ? fatFinger : null)}
        orderStatus={status}
        isFatFingerWarning={isFatFingerWarning}
      />
      <OrderReviewDetails
        {...tradeDetails}
        reduceOnly={!!leverage && reduceOnly}
        isSent={status !== 'review' && status !== 'verifying-2fa'}
        isOutcomeUnknown={outcome?.rest === 'unknown'}
        fatFingerDetails={fatFinger}
        isFatFingerWarning={isFatFingerWarning}
        hideAdditionalFields={isBannerBig && !isTall}
        notification={
          missing && status === 'review' ? t(`CreateTrade.OrderConfirmation.fatFinger.${missing}`) : notice
        }
      />
      {isAccepted && orderType === 'market' && tradeType === 'buy' && !leverage && (
        <StakingBanner
          orderBase={base}
          volumeExecuted={getBoughtAmount(tradeDetails)}
          onBannerVisibilityChange={setIsBannerBig}
        />
      )}
      <CryptoAssetStatement />
      <ConfirmAction
        status={status}
        isChecking={check === 'checking'}
        isRisky={!!fatFinger || check === 'blind'}
        onConfirm={onSwipeComplete}
        onDone={onDone}
      />
    </>
  )
}

const openStatement = () => void openInDeviceBrowser(config.CANADA_ASSET_STATEMENTS_URL)

/** What Canadian law wants buyers to be able to read first. */
const CryptoAssetStatement = () => {
  const { t } = useTranslation()
  if (!useSelector(canadaRegulatoryEnabledSelector)) return null
  return (
    <Text tone="brand" textAlign="center" accessibilityRole="link" spacingBottom={5} onPress={openStatement}>
      {t('CreateTrade.OrderConfirmation.viewCryptoAssetStatement')}
    </Text>
  )
}
