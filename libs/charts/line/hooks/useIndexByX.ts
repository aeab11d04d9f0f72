/*
 * Turns the finger's position, a shared value, into React state that holds the index of the entry
 * there.
 */
import { useState } from 'react'
import { useAnimatedReaction, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { getIndexByX, type IndexOptions } from '../positions'

/** Renders only when another entry comes under the finger. */
export const useIndexByX = (x: SharedValue<number>, options: IndexOptions) => {
  const [index, setIndex] = useState(0)
  useAnimatedReaction(
    () => getIndexByX(x.get(), options),
    (next, previous) => {
      // The reaction runs on the UI thread, so the state is set by way of the RN thread. The first
      // run has no previous index and thus always reports.
      if (next !== previous) scheduleOnRN(setIndex, next)
    },
  )
  return index
}
