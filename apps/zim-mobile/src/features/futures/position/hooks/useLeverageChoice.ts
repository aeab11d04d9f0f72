import { useState } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useFuturesAvailableMargin } from '@veltra/futures/hooks/useFuturesAvailableMargin'
import { getLeveragePreferenceByInstrument } from '@veltra/futures/orderForm/selectors'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import { findLeverageProblem, getNewMargin } from '../leverage'

const CENTS = 2

/** The leverage of an isolated position: the one that holds until the user has chosen another. */
export const useLeverageChoice = ({ instrument, margin, maintenanceMargin, net }: FuturesPosition) => {
  const userLeverage = useParameterizedSelector(getLeveragePreferenceByInstrument, { instrument })
  const { availableMargin } = useFuturesAvailableMargin(CENTS)
  const [choice, onChangeLeverage] = useState<number>()
  const currentLeverage = choice ?? userLeverage
  const change = userLeverage &&
    currentLeverage && {
      margin,
      maintenanceMargin,
      positionPnl: net,
      userLeverage,
      leverage: currentLeverage,
    }
  return {
    /** Absent while the position shares the margin of its account. */
    userLeverage,
    currentLeverage,
    /** What is to be stored, if anything. */
    newLeverage: choice === userLeverage ? undefined : choice,
    /** What the position would bind. */
    newMargin: change ? getNewMargin(change) : undefined,
    /** Why the choice can't be applied. */
    problem: change ? findLeverageProblem(change, availableMargin) : undefined,
    onChangeLeverage,
  }
}

export type LeverageChoice = ReturnType<typeof useLeverageChoice>
