import { useState } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLeveragePreferenceByInstrument } from '@veltra/futures/orderForm/selectors'

/** The leverage of an isolated position: the one that holds until the user has chosen another. */
export const useLeverageChoice = (instrument: string) => {
  const userLeverage = useParameterizedSelector(getLeveragePreferenceByInstrument, { instrument })
  const [choice, onChangeLeverage] = useState<number>()
  const [hasError, onToggleError] = useState(false)
  return {
    /** Absent while the position shares the margin of its account. */
    userLeverage,
    currentLeverage: choice ?? userLeverage,
    /** What is to be stored, if anything. */
    newLeverage: choice === userLeverage ? undefined : choice,
    hasError,
    onChangeLeverage,
    onToggleError,
  }
}

export type LeverageChoice = ReturnType<typeof useLeverageChoice>
