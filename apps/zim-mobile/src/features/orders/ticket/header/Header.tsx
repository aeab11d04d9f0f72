import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useWindowDimensions } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { orderCreatingSelector } from '@veltra/api/apiSlice/selectors'
import type { OrderType } from '@veltra/api/enumerations'
import { appLanguageSelector } from '@veltra/app-shared/appShared/selectors'
import { BOTTOM_SHEET_SPACING, DragHandle } from '@veltra/common-components/bottom-sheet'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { Layout } from '@veltra/design/layout'
import { TradeTypeButton } from '@veltra/order-form/TradeTypeButton'
import { setLeverage, setOrderType, setReduceOnly, setTradeType } from '@veltra/order-form/draft/actions'
import {
  assetPairIdSelector,
  leverageSelector,
  orderTypeSelector,
  tradeTypeSelector,
} from '@veltra/order-form/draft/selectors'
import { canSettlePositionSelector, positionAffectingMarginOrderSelector } from '@veltra/orders/form/margin'
import { useRequestMargin } from './useRequestMargin'

const ORDER_TYPES: readonly OrderType[] = [
  'market',
  'limit',
  'stop-loss',
  'stop-loss-limit',
  'take-profit',
  'take-profit-limit',
  'iceberg',
  'trailing-stop',
]

/** Labels that share their line with another choice. */
const SHORT_LABELS: Partial<Record<OrderType, string>> = {
  'stop-loss-limit': 'CreateTrade.abbreviationOrderType.sll',
  'take-profit-limit': 'CreateTrade.abbreviationOrderType.tpl',
  'trailing-stop': 'CreateTrade.abbreviationOrderType.ts',
  'settle-position': 'CreateTrade.abbreviationOrderType.sp',
}

/** Their words for the sides or the types of orders need a line of their own. */
const WORDY_LANGUAGES = ['de', 'es', 'fil', 'fr', 'it', 'nl', 'pt', 'ru', 'uk', 'vi']
/** In points: below it, one line has no room for three choices in any language. */
const ROOMY_WINDOW = 390

/** What kind of order it is to be: side, type, and with or without margin. */
export const Header = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const orderType = useSelector(orderTypeSelector)
  const tradeType = useSelector(tradeTypeSelector)
  const hasLeverage = useSelector(leverageSelector) !== null
  const canSettle = useSelector(canSettlePositionSelector)
  const { hasMarginChoice, requestMargin } = useRequestMargin()
  const isNarrow = useWindowDimensions().width < ROOMY_WINDOW
  const isWordy = WORDY_LANGUAGES.includes(useSelector(appLanguageSelector))
  const isStacked = isWordy || (isNarrow && hasMarginChoice)
  const isSettling = orderType === 'settle-position'

  // The order that settles the position may take it away before it has an answer, and then leaves with its form.
  const isSending = useSelector(orderCreatingSelector)
  const isStranded = isSettling && canSettle === false && !isSending
  useEffect(() => {
    if (isStranded) dispatch(setOrderType(pair, 'market'))
  }, [dispatch, pair, isStranded])

  // A long position is settled by a buy, a short one by a sell.
  const settledSide = useSelector(positionAffectingMarginOrderSelector)?.type
  useEffect(() => {
    if (isSettling && settledSide && settledSide !== tradeType) dispatch(setTradeType(pair, settledSide))
  }, [dispatch, pair, isSettling, settledSide, tradeType])

  // Each choice of margin empties the amount, so one that is left as it was changes nothing.
  const chooseOrderType = (next: OrderType) => {
    if (next === orderType) return
    if (next === 'settle-position') return requestMargin('settle')
    dispatch(setOrderType(pair, next))
    // Only settling has turned it on.
    if (isSettling) dispatch(setReduceOnly(pair, false))
  }
  const account = hasLeverage ? 'margin' : 'spot'
  const chooseMargin = (next: typeof account) => {
    if (next === account) return
    if (next === 'margin') return requestMargin('margin')
    dispatch(setLeverage(pair, null))
    if (isSettling) dispatch(setOrderType(pair, 'market'))
  }
  // Settling takes margin, which can't always be chosen here.
  const offersSettling = isSettling || (canSettle && hasMarginChoice)
  const types = offersSettling ? [...ORDER_TYPES, 'settle-position' as const] : ORDER_TYPES
  const shortLabel = hasMarginChoice ? SHORT_LABELS[orderType] : undefined

  return (
    <>
      <DragHandle />
      <Layout
        horizontal={!isStacked}
        gap={3}
        spacingHorizontal={BOTTOM_SHEET_SPACING}
        spacingTop={4}
        spacingBottom={4}
      >
        <Layout style={!isStacked && { width: 140 }}>
          <TradeTypeButton
            selected={tradeType}
            onChange={side => dispatch(setTradeType(pair, side))}
            disabled={isSettling}
          />
        </Layout>
        <Layout horizontal gap={2} flex={!isStacked}>
          <Layout flex={isStacked || !hasMarginChoice ? 1 : 0.54}>
            <DropdownButton
              items={types.map(id => ({ id, label: t(`CreateTrade.orderType.${id}`) }))}
              value={orderType}
              onChange={chooseOrderType}
              label={shortLabel && t(shortLabel)}
            />
          </Layout>
          {hasMarginChoice && (
            <Layout flex={isStacked ? 1 : 0.47}>
              <DropdownButton
                items={[
                  { id: 'spot', label: t('CreateTrade.spot') },
                  { id: 'margin', label: t('CreateTrade.margin') },
                ]}
                value={account}
                onChange={chooseMargin}
              />
            </Layout>
          )}
        </Layout>
      </Layout>
    </>
  )
}
