import { useEffect, type RefObject } from 'react'
import { Keyboard, TextInput, type ScrollView } from 'react-native'
import { useReanimatedFocusedInput } from 'react-native-keyboard-controller'
import { useAnimatedReaction } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { readKeyboardHeight } from './keyboard'
import type { LiveNumber } from './liveNumber'
import { useEffectEvent } from './useEffectEvent'

export type ScrollToInputOptions = {
  scrollPosition: LiveNumber
  /** What lies over the content at its ends, in points, without the keyboard. */
  top: number
  bottom: number
  /** The scrolling view itself ends there, and has nothing under the keyboard. */
  isAboveKeyboard?: boolean
}

const MARGIN = 16

/** Keeps the text field that has the focus in view, between what lies over the content and the keyboard. */
export const useScrollToInput = (
  scrollView: RefObject<ScrollView | null>,
  { scrollPosition, top, bottom, isAboveKeyboard = false }: ScrollToInputOptions,
) => {
  const reveal = () => {
    const input = TextInput.State.currentlyFocusedInput()
    const keyboardHeight = readKeyboardHeight()
    const scroller = scrollView.current?.getNativeScrollRef()
    if (!input || !scroller || !keyboardHeight) return
    scroller.measureInWindow((_x, scrollerY, _width, scrollerHeight) => {
      input.measureInWindow((_inputX, inputY, _inputWidth, inputHeight) => {
        const above = scrollerY + top + MARGIN - inputY
        const covered = bottom + (isAboveKeyboard ? 0 : keyboardHeight)
        const below = inputY + inputHeight + MARGIN - (scrollerY + scrollerHeight - covered)
        const distance = above > 0 ? -above : Math.max(0, below)
        if (distance) scrollView.current?.scrollTo({ y: scrollPosition.get() + distance, animated: true })
      })
    })
  }

  const onKeyboardShown = useEffectEvent(reveal)
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', () => onKeyboardShown())
    return () => shown.remove()
  }, [])

  // The keyboard stays open while the focus moves on to another field.
  const { input } = useReanimatedFocusedInput()
  useAnimatedReaction(
    () => input.get()?.target,
    (target, previous) => {
      if (target && previous && target !== previous) scheduleOnRN(reveal)
    },
  )
}
