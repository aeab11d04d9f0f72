/*
 * Keeps the value and text that were last shown and compares them with the new ones to choose how
 * the number moves and which theme colour it takes on. The comparison runs only when the text
 * changes, so the direction holds between changes.
 */
import { useState } from 'react'
import { useThemeContext } from '@veltra/design/palette'
import type { TextUpdateAnimation } from './NativeAnimatedTextUpdate'

const RISE = { animationVerticalDirection: 'down', animationHorizontalDirection: 'rtl' } as const
const FALL = { animationVerticalDirection: 'up', animationHorizontalDirection: 'ltr' } as const

/** How a number shows that it has risen or fallen since its text last changed. */
export const useChangeAnimation = (value: number, text: string, noFadeColor = false): TextUpdateAnimation => {
  const { positive, negative } = useThemeContext().theme
  const [last, setLast] = useState({ value, text, isRise: true })
  // Setting state while rendering makes React start over with the new state before it draws, and
  // the text test then ends the loop. An equal value counts as a rise. A value that moves while
  // its text stays at "1.00" isn't stored.
  if (text !== last.text) setLast({ value, text, isRise: value >= last.value })
  return {
    ...(last.isRise ? RISE : FALL),
    textUpdateStrategy: 'ltr',
    animateInColor: noFadeColor ? undefined : last.isRise ? positive : negative,
  }
}
