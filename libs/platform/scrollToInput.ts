import { useEffect, type RefObject } from 'react'
import { Keyboard, TextInput, type ScrollView } from 'react-native'
import { useReanimatedFocusedInput } from 'react-native-keyboard-controller'
import { useAnimatedReaction } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { readKeyboardHeight } from './keyboard'
import type { LiveNumber } from './liveNumber'
import { scrollTo } from './scrollTo'
import { useEffectEvent } from './useEffectEvent'

export type ScrollToInputOptions = {
  scrollPosition: LiveNumber
  /** What lies over the content at its ends, in points, without the keyboard. */
  top: number
  bottom: number
  /** The scrolling view itself ends there, and has nothing under the keyboard. */
  isAboveKeyboard?: boolean
}

/** Keeps the text field that has the focus in view, between what lies over the content and the keyboard. */
export const useScrollToInput = (
  scrollView: RefObject<ScrollView | null>,
  { scrollPosition, top, bottom, isAboveKeyboard = false }: ScrollToInputOptions,
) => {
  const reveal = () => {
    const input = TextInput.State.currentlyFocusedInput()
    const keyboardHeight = readKeyboardHeight()
    if (!input || !keyboardHeight) return
    const covered = bottom + (isAboveKeyboard ? 0 : keyboardHeight)
    scrollTo(scrollView.current, input, scrollPosition, { top, bottom: covered })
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
