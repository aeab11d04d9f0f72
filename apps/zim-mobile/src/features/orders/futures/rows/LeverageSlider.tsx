import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { Slider } from '@veltra/design/slider'
import type { SliderRef } from '@veltra/design/slider/SliderProvider'
import { updateLeveragePreference } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesInstrumentSelector,
  isActiveFuturesLeverageChangingSelector,
} from '@veltra/futures/orderForm/selectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const MINIMUM_LEVERAGE = 1

interface LeverageSliderProps {
  leverage: number
  /** Follows the thumb. */
  setLeverage: (leverage: number) => void
}

export const LeverageSlider = ({ leverage, setLeverage }: LeverageSliderProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const slider = useRef<SliderRef>(null)
  const isDragging = useRef(false)
  const maxLeverage = useSelector(activeFuturesInstrumentSelector)?.maxLeverage
  const isChanging = useSelector(isActiveFuturesLeverageChangingSelector)

  /** After a change that failed the thumb returns to the leverage that holds. */
  const follow = useEffectEvent(() => {
    if (isDragging.current || isChanging || slider.current?.getValue() === leverage) return
    slider.current?.setValue(leverage)
  })
  useEffect(() => follow(), [leverage, isChanging])

  return (
    <Slider
      ref={slider}
      min={MINIMUM_LEVERAGE}
      max={maxLeverage ?? undefined}
      step={0.1}
      numberOfSnapPoints={5}
      initialValue={leverage}
      disabled={isChanging || !maxLeverage}
      label={value => `${value.toFixed(1)}X`}
      accessibilityLabel={t('CreateFuturesTrade.leverage')}
      onChangeStart={() => {
        isDragging.current = true
      }}
      onChange={setLeverage}
      onChangeEnd={value => {
        isDragging.current = false
        setLeverage(value)
        dispatch(updateLeveragePreference(value))
      }}
    />
  )
}
