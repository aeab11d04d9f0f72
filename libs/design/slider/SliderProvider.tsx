import { createContext, use, useEffect, useImperativeHandle, type ReactNode, type Ref } from 'react'
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native'
import { Gesture, type PanGesture } from 'react-native-gesture-handler'
import {
  clamp,
  makeMutable,
  useDerivedValue,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { triggerHaptic } from '@veltra/platform/haptics'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useLayout } from '../hooks'
import { DURATION } from './constants'
import type { AnimatedText } from './LiveValueText'
import { mapValueToX, mapXToValue } from './mapping'

export type SliderRef = { getValue: () => number; setValue: (value: number) => void }

type SliderContextValue = {
  /** Where the handle is on the track, in points. The value is always computed from it. */
  x: SharedValue<number>
  /** 1 while a finger drags the handle. */
  isActive: SharedValue<number>
  formattedLabel: AnimatedText
  trackLayout: LayoutRectangle
  onTrackLayout: (event: LayoutChangeEvent) => void
  slideGesture: PanGesture
  /** Moves the handle to a fraction of the track, in `DURATION` unless told otherwise. */
  slideTo: (fraction: number, duration?: number) => void
  handleSnapPointPress: (fraction: number) => void
}

const NOWHERE = makeMutable(0)

const SliderContext = createContext<SliderContextValue>({
  x: NOWHERE,
  isActive: NOWHERE,
  formattedLabel: { value: NOWHERE, format: String },
  trackLayout: { x: 0, y: 0, width: 0, height: 0 },
  onTrackLayout: () => undefined,
  slideGesture: Gesture.Pan(),
  slideTo: () => undefined,
  handleSnapPointPress: () => undefined,
})

export const useSliderContext = () => use(SliderContext)

export type SliderProviderProps = {
  ref?: Ref<SliderRef>
  min: number
  max: number
  step: number
  disabled: boolean
  initialValue?: number
  label?: (value: number) => string
  onChangeStart?: (value: number) => void
  onChange?: (value: number) => void
  onChangeEnd?: (value: number) => void
  children?: ReactNode
}

/** Above `max` the handle rests at the end, while the value says that it would go on. */
const OVERFLOW = 1.01

const startDrag = () => triggerHaptic(['impactLight', 'virtualKey'])

export const SliderProvider = ({
  ref,
  min,
  max,
  step,
  disabled,
  initialValue,
  label = String,
  onChangeStart,
  onChange,
  onChangeEnd,
  children,
}: SliderProviderProps) => {
  const x = useSharedValue(0)
  const isActive = useSharedValue(0)
  const hasDragged = useSharedValue(false)
  /** Where the finger has left the screen. In browsers the end of a drag doesn't know how far a quick one has come. */
  const lifted = useSharedValue<number | null>(null)
  const { layout: trackLayout, onLayout: onTrackLayout } = useLayout()
  const trackWidth = trackLayout.width
  const range = { min, max, step, trackWidth }
  const value = useDerivedValue(() => mapXToValue(x.get(), range))

  /** The place of the handle tells nothing before the track is measured, and is another one on a track of another width. */
  const chosen = useSharedValue(initialValue ?? min)
  const findPlace = (next: number) => mapValueToX(next, range) * (next > max ? OVERFLOW : 1)
  const placeHandle = useEffectEvent((next: number) => {
    if (trackWidth) x.set(findPlace(next))
  })
  // A new initial value alone changes nothing.
  const beginAnew = useEffectEvent(() => {
    if (initialValue === undefined) return placeHandle(chosen.get())
    chosen.set(initialValue)
    placeHandle(initialValue)
  })
  useEffect(() => beginAnew(), [min, max, step])
  useEffect(() => placeHandle(chosen.get()), [chosen, trackWidth])

  useImperativeHandle(ref, () => ({
    getValue: () => (trackWidth ? mapXToValue(x.get(), range) : chosen.get()),
    setValue: next => {
      chosen.set(next)
      if (trackWidth) x.set(withTiming(findPlace(next), { duration: DURATION }))
    },
  }))

  const end = (next: number) => {
    chosen.set(next)
    onChangeEnd?.(next)
  }

  const moveTo = (position: number, report?: (value: number) => void) => {
    'worklet'
    if (!trackWidth) return
    x.set(clamp(position, 0, trackWidth))
    if (report) scheduleOnRN(report, mapXToValue(x.get(), range))
  }

  const slideGesture = Gesture.Pan()
    .enabled(!disabled)
    .activeOffsetX([-10, 10])
    .onBegin(() => {
      hasDragged.set(false)
      lifted.set(null)
    })
    .onStart(event => {
      hasDragged.set(true)
      scheduleOnRN(startDrag)
      isActive.set(withTiming(1, { duration: DURATION }))
      moveTo(event.x, onChangeStart)
    })
    .onUpdate(event => moveTo(event.x, onChange))
    .onTouchesUp(({ changedTouches }) => lifted.set(changedTouches[0]?.x ?? null))
    .onEnd(event => {
      isActive.set(withTiming(0, { duration: DURATION }))
      moveTo(lifted.get() ?? event.x, end)
    })

  const slideTo = (fraction: number, duration = DURATION) => {
    const position = fraction * trackWidth
    const target = mapXToValue(position, range)
    onChangeStart?.(mapXToValue(x.get(), range))
    onChange?.(target)
    x.set(
      withTiming(position, { duration }, () => {
        scheduleOnRN(end, target)
      }),
    )
  }

  const handleSnapPointPress = (fraction: number) => {
    // A browser also ends a drag that began on a dot with a press on that dot.
    if (!hasDragged.get()) slideTo(fraction)
  }

  return (
    <SliderContext
      value={{
        x,
        isActive,
        formattedLabel: { value, format: label },
        trackLayout,
        onTrackLayout,
        slideGesture,
        slideTo,
        handleSnapPointPress,
      }}
    >
      {children}
    </SliderContext>
  )
}
