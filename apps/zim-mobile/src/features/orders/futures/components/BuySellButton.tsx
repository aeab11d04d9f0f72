import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { Button } from '@veltra/design/button'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { submitFuturesOrder } from '@veltra/futures/orderForm/actions'
import {
  reviewedFuturesOrderSelector,
  type PlacedFuturesOrder,
} from '@veltra/futures/orderForm/reviewedOrder'
import {
  activeFuturesCreateOrderReduceOnlySelector,
  activeFuturesCreateOrderTradeSideSelector,
  futuresCreateOrderActiveInstrumentSelector,
  isActiveFuturesFormClosingSelector,
  isActiveFuturesLeverageChangingSelector,
  isActiveFuturesSizeSetSelector,
} from '@veltra/futures/orderForm/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useKycTradeNavigation } from '@veltra/onboarding/useKycTradeNavigation'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { useParams } from '@veltra/navigation/useParams'
import { useOrderRequest } from '../../lostOrders/useOrderRequest'
import { usePause } from '../../hooks/usePause'
import { useKeepMarketLive } from '../hooks/useKeepMarketLive'
import { showFuturesOrderEnd } from '../orderToasts'
import { checkOrder } from '../submission'

const isSubmittingSelector = createLoadingSelector(submitFuturesOrder)

const TEXTS = { buy: 'buyDescription', sell: 'sellDescription' } as const
const TONES = { buy: 'positive', sell: 'negative' } as const

/** Checks the order, and sends it or asks for its confirmation. */
const useSubmit = (instrument: string | undefined, beginPause: () => void) => {
  const store = useStore<RootState>()
  const { navigate } = useNavigation()
  const { isTradingBlocked, navigateToKycFlow } = useKycTradeNavigation()
  const isHandling = useRef(false)
  const allow = useCallback(() => {
    isHandling.current = false
  }, [])
  useFocusEffect(allow)
  const tellEnd = (end: MoneyEnd<PlacedFuturesOrder>) =>
    showFuturesOrderEnd(store, end, TradingActionContext.CREATE)
  const request = useOrderRequest(tellEnd)

  return async () => {
    if (isHandling.current) return
    // A ticket that was let in to close a position takes other orders, too.
    if (!activeFuturesCreateOrderReduceOnlySelector(store.getState()) && isTradingBlocked()) {
      return navigateToKycFlow()
    }
    isHandling.current = true
    const step = await checkOrder(store, false)
    const state = store.getState()
    // Never an order on another market than the one that the ticket shows.
    const isShown = futuresCreateOrderActiveInstrumentSelector(state) === instrument
    const order = reviewedFuturesOrderSelector(state)
    if (isShown && (step === 'warn' || step === 'confirm')) {
      navigate(Routes.FuturesOrderConfirmation, { tradingActionContext: TradingActionContext.CREATE })
    }
    // A warning covers the button; the press counts until the user is back.
    if (step !== 'warn') allow()
    if (!isShown || !order || step !== 'send') return
    beginPause()
    tellEnd(await request(order.instrument, tell => submitFuturesOrder(order, tell)))
  }
}

/** Sends the order of the futures ticket; stands in the ticket's footer. */
export const BuySellButton = () => {
  const { t } = useTranslation()
  const { instrument } = useParams<Routes.AssetPairDetails>()
  const market = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const side = useSelector(activeFuturesCreateOrderTradeSideSelector) ?? 'buy'
  const hasSize = useSelector(isActiveFuturesSizeSetSelector)
  const isSubmitting = useSelector(isSubmittingSelector)
  const isChangingLeverage = useSelector(isActiveFuturesLeverageChangingSelector)
  useKeepMarketLive(instrument)
  const { pauseText, beginPause } = usePause()
  const submit = useSubmit(instrument, beginPause)

  const [base = ''] = market?.pair.split('/') ?? []
  const label =
    market &&
    t(`CreateFuturesTrade.tradeType.${TEXTS[side]}`, {
      base: getCommonAssetName(base),
      description: market.marketDescription,
    })
  return (
    <Button
      // Once a position is closed, the draft is back: whoever taps twice must not send that.
      key={String(useSelector(isActiveFuturesFormClosingSelector))}
      text={pauseText ?? label ?? ''}
      tone={TONES[side]}
      loading={isSubmitting}
      disabled={!market || !hasSize || isChangingLeverage || !!pauseText}
      onPress={() => void submit()}
      // A review is read, and confirmed, by itself.
      isBinding={useSelector(skipOrderConfirmationSelector)}
    />
  )
}
