import { useEffect, useRef, type RefObject } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { useDecimalSeparator, withPercentSign } from '@veltra/app-shared/formatting'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { InputRef } from '@veltra/design/input/useFieldText'
import { Slider } from '@veltra/design/slider'
import type { SliderRef } from '@veltra/design/slider/SliderProvider'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { useFuturesPositionSubset } from '@veltra/futures/hooks'
import { setFuturesOrderFormSize, submitFuturesOrder } from '@veltra/futures/orderForm/actions'
import * as select from '@veltra/futures/orderForm/selectors'
import { cutSize } from '@veltra/futures/orderForm/sizes'
import { calculateAmountFromPercent, calculatePercentage, isNumberValueEq } from '@veltra/order-form/amounts'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { getOrderDecimals } from '../forms'
import { useFuturesOrderPriceTotal } from '../hooks/useFuturesOrderPriceTotal'
import { useFocusedControl } from './FormInput'

const FULL = 100
/** Says that the order is larger than the account can place. */
const BEYOND = 101

const isSubmittingSelector = createLoadingSelector(submitFuturesOrder)

const FIELDS = ['volume_open'] as const

/** The whole position for an order that can only make it smaller, so that half of the way closes half of it. */
const useFullSize = (instrument: string) => {
  const largest = useSelector(select.activeFuturesCreateOrderMaxOrderSizeSelector)
  const isReduceOnly = useSelector(select.activeFuturesCreateOrderReduceOnlySelector)
  const { volume_open: volume } = useFuturesPositionSubset(instrument, FIELDS) ?? {}
  return isReduceOnly && volume ? Number(volume) : largest
}

interface AmountSliderProps {
  amountRef: RefObject<InputRef | null>
  totalRef: RefObject<InputRef | null>
}

/** Picks the size of a new order as a share of the largest one. While it is dragged only the fields' texts follow. */
export const AmountSlider = ({ amountRef, totalRef }: AmountSliderProps) => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const slider = useRef<SliderRef>(null)
  const isDragging = useRef(false)
  const takeFocus = useFocusedControl()
  const separator = useDecimalSeparator()

  const { quantityDecimals, volumeInQuoteDecimals } = getOrderDecimals(
    useSelector(select.activeFuturesInstrumentSelector),
  )
  const sizeDecimals = Math.max(0, quantityDecimals)
  const instrument = useSelector(select.futuresCreateOrderActiveInstrumentSelector) ?? ''
  const maxSize = useFullSize(instrument)
  const leverage = useSelector(select.activeFuturesCreateOrderLeverageSelector)
  const isSubmitting = useSelector(isSubmittingSelector)
  const isChangingLeverage = useSelector(select.isActiveFuturesLeverageChangingSelector)
  const isFocused = useSelector(select.futuresCreateOrderFormFocusedControlSelector) === 'slider'
  const size = useSelector(select.activeFuturesCreateOrderSizeSelector, isNumberValueEq)
  const { getTotal } = useFuturesOrderPriceTotal(false, volumeInQuoteDecimals)
  const share = calculatePercentage(maxSize ?? 0, size ?? 0)
  const position = share > FULL ? BEYOND : share

  /** Nothing while nobody knows how large the order may be. */
  const getSize = (percent: number) => {
    if (maxSize === undefined) return undefined
    return cutSize(
      calculateAmountFromPercent(maxSize, Math.min(percent, FULL), sizeDecimals),
      quantityDecimals,
    )
  }

  const setSize = (percent: number) => {
    const next = getSize(percent)
    const current = select.activeFuturesCreateOrderSizeSelector(store.getState())
    if (next && !isNumberValueEq(next, current)) store.dispatch(setFuturesOrderFormSize(instrument, next))
  }

  const showSize = (percent: number) => {
    const next = getSize(percent)
    if (!next) return
    const write = (input: InputRef | null, value: NumberValue | undefined, decimals: number) =>
      value &&
      input?.setNativeProps({ text: value.withDecimals(decimals).toString().replace('.', separator) })
    write(amountRef.current, next, sizeDecimals)
    write(totalRef.current, getTotal(next).total, volumeInQuoteDecimals)
  }

  // Each move of the market has the fields drawn anew, with what the form still holds.
  const keepShown = useEffectEvent(() => {
    if (isDragging.current) showSize(slider.current?.getValue() ?? 0)
  })
  useEffect(() => keepShown(), [getTotal])

  const followTotal = useEffectEvent(() => {
    if (isDragging.current || isFocused || isSubmitting) return
    if (slider.current?.getValue() !== Math.round(position)) slider.current?.setValue(position)
  })
  useEffect(() => followTotal(), [position, isFocused, isSubmitting])

  /** The share stays when the account can trade more or less. */
  const keepShare = useEffectEvent(() => {
    const percent = slider.current?.getValue()
    // A size that is that share already must not lose its last digit to the way there and back.
    if (!percent || percent === position) return
    if (isFocused && !isDragging.current && !isSubmitting) setSize(percent)
  })
  useEffect(() => keepShare(), [maxSize, leverage, isFocused, isSubmitting, quantityDecimals])

  return (
    <Slider
      ref={slider}
      min={0}
      max={FULL}
      step={1}
      numberOfSnapPoints={5}
      spacingTop={3}
      spacingBottom={3}
      initialValue={position}
      disabled={isSubmitting || isChangingLeverage}
      label={value =>
        value > FULL ? `>${withPercentSign(String(FULL))}` : withPercentSign(value.toFixed(0))
      }
      accessibilityLabel={t('CreateTrade.amountSlider')}
      onChangeStart={() => {
        isDragging.current = true
        takeFocus('slider')
      }}
      onChange={showSize}
      onChangeEnd={percent => {
        isDragging.current = false
        trackEvent('Order Form - Slider moved', { sliderPosition: percent })
        setSize(percent)
      }}
    />
  )
}
