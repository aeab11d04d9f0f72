import { useDeferredValue, useEffect, useMemo, useRef, type RefObject } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { TEXT_TONE_MAP } from '@veltra/design/text/tones'
import { useTheme } from '@veltra/design/theme'
import {
  color,
  ZIM_CONTAINER_BACKGROUND_COLOR_DARK,
  ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { futuresTradesByInstrumentSelector } from '@veltra/futures/slice/orders'
import { onChartsSelector } from '@veltra/market-data/assetPairDetails/fields'
import { priceAlertsActiveByPairSelector } from '@veltra/notifications/priceAlerts/selectors'
import { openOrdersOfBaseQuoteInstrument } from '@veltra/orders/openOrders/selectors'
import { historicTradesForAssetPairSelector } from '@veltra/orders/trades/selectors'
import type { OwnPageHandle } from '@veltra/platform/ownPage'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { mergeTrades } from '../mergeTrades'
import { useChartColors } from './useChartColors'

type Options = {
  base: string
  quote: string
  /** The symbol of a future. */
  instrument?: string
  isLoaded: boolean
  webViewRef: RefObject<OwnPageHandle | null>
}

const LABEL_BACKGROUND = {
  dark: ZIM_CONTAINER_BACKGROUND_COLOR_DARK,
  light: ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT,
}
const ALERT_LINE = { dark: color.grey[700], light: color.grey[300] }

const tradesSelector = (state: RootState, assetPairId: string, instrument?: string) =>
  instrument
    ? futuresTradesByInstrumentSelector(state, { instrument })
    : historicTradesForAssetPairSelector(state, { assetPairId })

/** Keeps the user's orders, trades and alerts on the chart. Gives what sends them all once more. */
export const useOpenOrdersChart = ({ base, quote, instrument, isLoaded, webViewRef }: Options) => {
  const { t } = useTranslation()
  const theme = useTheme()
  const colors = useChartColors()
  const shown = useSelector(onChartsSelector)
  const market = { base, quote, instrument }
  // Hundreds may change one after the other, and each change sends all: those that come meanwhile go together.
  const orders = useDeferredValue(useParameterizedSelector(openOrdersOfBaseQuoteInstrument, market))
  const alerts = useParameterizedSelector(priceAlertsActiveByPairSelector, market)
  const trades = useSelector((state: RootState) => tradesSelector(state, base + quote, instrument))
  const mergedTrades = useMemo(() => mergeTrades<(typeof trades)[number]>(trades), [trades])
  const lastShown = useRef<typeof shown>(undefined)

  const getPage = () => (isLoaded ? webViewRef.current : null)

  const pushOrders = () => {
    const page = getPage()
    page?.call({ name: 'removeAllOrders' })
    if (!page || !shown.includes('orders')) return
    for (const { orderId, price, size, side, type } of orders) {
      const order = {
        orderId,
        price,
        quantity: size,
        side: t(side),
        type: t(`OrderDetail.orderType.${type}`),
        sideColor: side === 'buy' ? colors.positive : colors.negative,
        bodyBackgroundColor: LABEL_BACKGROUND[theme],
        bodyTextColor: TEXT_TONE_MAP.primary[theme],
      }
      page.call({ name: 'addOrder', args: [order] })
    }
  }

  const pushTrades = () => {
    const page = getPage()
    if (!page) return
    page.call({ name: 'removeAllTrades' })
    const isNews = lastShown.current !== undefined && lastShown.current !== shown
    lastShown.current = shown
    if (!shown.includes('trades')) return
    for (const { time, transaction_id, price, type, order_type } of mergedTrades) {
      const sideColor = type === 'buy' ? colors.positive : colors.negative
      page.call({
        name: 'addTrade',
        args: [time + transaction_id, Math.floor(Number(price)), type, order_type, Number(time), sideColor],
      })
    }
    if (isNews) page.call({ name: 'window.resetWebSocket' })
  }

  const pushAlerts = () => {
    const page = getPage()
    page?.call({ name: 'removeAllPriceAlerts' })
    if (!page || !shown.includes('alerts')) return
    for (const { id, condition } of alerts) {
      const { type, value } = condition.right
      if (!id || type !== 'threshold' || value === '') continue
      page.call({
        name: 'addPriceAlert',
        args: [String(id), Number(value), ALERT_LINE[theme], TEXT_TONE_MAP.primary[theme]],
      })
    }
  }

  const sendOrders = useEffectEvent(pushOrders)
  const sendTrades = useEffectEvent(pushTrades)
  const sendAlerts = useEffectEvent(pushAlerts)
  useEffect(() => sendOrders(), [isLoaded, shown, orders, colors, theme, t])
  useEffect(() => sendTrades(), [isLoaded, shown, mergedTrades, colors])
  useEffect(() => sendAlerts(), [isLoaded, shown, alerts, theme])

  return {
    reload() {
      pushOrders()
      pushTrades()
      pushAlerts()
    },
  }
}
