import { memo, useEffect, useRef, useState, type RefObject } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { orderCreatingSelector } from '@veltra/api/apiSlice/selectors'
import { useDecimalSeparator, withPercentSign } from '@veltra/app-shared/formatting'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import type { InputRef } from '@veltra/design/input'
import { Slider, type SliderRef } from '@veltra/design/slider'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { tickersService } from '@veltra/market-data/tickers/service'
import { setActiveInput, setAmount, setPrice, setPrice2, setTotal } from '@veltra/order-form/draft/actions'
import { assetPairIdSelector, currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { tradeSavedBaseAndQuoteSelector } from '@veltra/orders/form/market'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { forgetSizeErrors } from '../prices/forgetSizeErrors'
import { isSizedByTotalSelector, orderPercentageSelector } from './orderMaximum'
import { getOrderSize } from './orderSize'

interface AmountSliderProps {
  amountRef: RefObject<InputRef | null>
  totalRef: RefObject<InputRef | null>
}

const formatPercent = (percent: number) =>
  percent > 100 ? `>${withPercentSign('100')}` : withPercentSign(String(percent))

/** An order without a price can't be sized; the market's is the best guess. */
const suggestPrice = (state: RootState, pair: string) => {
  const { orderType, tradeType, price, price2 } = currentOrderFormSelector(state)
  const hasBothPrices = isTriggerWithLimitPriceOrderType(orderType)
  if (hasBothPrices ? price2 : price) return undefined
  const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
  const { bid, ask } = tickersService.getTicker(base, quote) ?? {}
  const best = tradeType === 'buy' ? bid || ask : ask
  if (!best) return undefined
  const suggestion = new NumberValue(best)
  return hasBothPrices ? setPrice2(pair, suggestion) : setPrice(pair, suggestion, true)
}

/**
 * Sizes the order by what the user can trade. While it is dragged it writes into the fields past the form, which learns of
 * the size once the handle is let go.
 */
export const AmountSlider = memo(({ amountRef, totalRef }: AmountSliderProps) => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const { dispatch, getState } = store
  const pair = useSelector(assetPairIdSelector)
  const separator = useDecimalSeparator()
  const slider = useRef<SliderRef>(null)
  /** Where the handle is while it is dragged. */
  const dragged = useRef<number>(undefined)
  const percentage = useSelector(orderPercentageSelector)
  // From here on the slider is moved past its properties, so that a key press doesn't draw it anew.
  const [initialValue] = useState(percentage)
  const isCreating = useSelector(orderCreatingSelector)

  const follow = useEffectEvent(() => {
    if (dragged.current !== undefined || isCreating) return
    slider.current?.setValue(orderPercentageSelector(getState()))
  })
  useEffect(() => follow(), [percentage, isCreating])

  const start = (percent: number) => {
    dragged.current = percent
    dispatch(setActiveInput(pair, isSizedByTotalSelector(getState()) ? 'total' : 'amount'))
    const suggestion = suggestPrice(getState(), pair)
    if (suggestion) dispatch(suggestion)
  }
  const write = (percent: number) => {
    dragged.current = percent
    const { amount, total } = getOrderSize(getState(), percent)
    const toText = (value = '') => value.replace('.', separator)
    amountRef.current?.setNativeProps({ text: toText(amount?.toString()) })
    totalRef.current?.setNativeProps({ text: toText(total?.toString()) })
  }
  // Each move of the market has the fields drawn anew, with what the form still holds.
  const keepShown = useEffectEvent(() => {
    if (dragged.current !== undefined) write(dragged.current)
  })
  const form = useSelector(currentOrderFormSelector)
  useEffect(() => keepShown(), [form])

  const end = (percent: number) => {
    dragged.current = undefined
    trackEvent('Order Form - Slider moved', { sliderPosition: percent })
    const { amount, total } = getOrderSize(getState(), percent)
    dispatch(isSizedByTotalSelector(getState()) ? setTotal(pair, total) : setAmount(pair, amount))
    forgetSizeErrors(store)
    // Where there is nothing to trade, the form is as before, and the handle goes back.
    slider.current?.setValue(orderPercentageSelector(getState()))
  }

  return (
    <Slider
      ref={slider}
      min={0}
      max={100}
      step={1}
      numberOfSnapPoints={5}
      snapPointTestID="snapPoints"
      spacingTop={3}
      spacingBottom={3}
      initialValue={initialValue}
      label={formatPercent}
      accessibilityLabel={t('CreateTrade.amountSlider')}
      onChangeStart={start}
      onChange={write}
      onChangeEnd={end}
    />
  )
})
