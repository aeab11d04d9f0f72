import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { useDecimalSeparator } from '@veltra/app-shared/formatting'
import { Slider } from '@veltra/design/slider'
import type { SliderRef } from '@veltra/design/slider/SliderProvider'
import { updateLeveragePreference } from '@veltra/futures/orderForm/actions'
import { LEVERAGE_PAUSE_IN_MS } from '@veltra/futures/orderForm/constants'
import {
  activeFuturesInstrumentSelector,
  isActiveFuturesLeverageChangingSelector,
} from '@veltra/futures/orderForm/selectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const MINIMUM_LEVERAGE = 1

/** Whether the user is choosing, and may take back what they have just chosen: nobody has been told of it yet. */
const useChoosing = () => {
  const [isChoosing, setIsChoosing] = useState(false)
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(pause.current), [])
  return {
    isChoosing,
    start: () => {
      clearTimeout(pause.current)
      setIsChoosing(true)
    },
    end: () => {
      clearTimeout(pause.current)
      pause.current = setTimeout(() => setIsChoosing(false), LEVERAGE_PAUSE_IN_MS)
    },
  }
}

interface LeverageSliderProps {
  leverage: number
  /** Follows the thumb. */
  setLeverage: (leverage: number) => void
}

export const LeverageSlider = ({ leverage, setLeverage }: LeverageSliderProps) => {
  const { t } = useTranslation()
  const separator = useDecimalSeparator()
  const dispatch = useDispatch()
  const slider = useRef<SliderRef>(null)
  const isDragging = useRef(false)
  const { isChoosing, ...choosing } = useChoosing()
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
      disabled={(isChanging && !isChoosing) || !maxLeverage}
      label={value => `${value.toFixed(1).replace('.', separator)}X`}
      accessibilityLabel={t('CreateFuturesTrade.leverage')}
      onChangeStart={() => {
        isDragging.current = true
        choosing.start()
      }}
      onChange={setLeverage}
      onChangeEnd={value => {
        isDragging.current = false
        choosing.end()
        setLeverage(value)
        dispatch(updateLeveragePreference(value))
      }}
    />
  )
}
