import type { FuturesPosition } from '@veltra/futures/symbols/records'
import { useTradeItemLeverageInfo } from '@veltra/orders/hooks/useTradeItemLeverageInfo'
import type { LeverageChoice } from '../hooks/useLeverageChoice'
import { AdjustMarginLeverage } from './AdjustMarginLeverage'
import { ReadOnlyMarginLeverage } from './MarginRows'

interface PositionLeverageProps {
  position: FuturesPosition
  choice: LeverageChoice
  isSubmitting: boolean
}

/** The margin of a position, with its leverage where the position has one of its own. */
export const PositionLeverage = ({ position, choice, isSubmitting }: PositionLeverageProps) => {
  const { instrument, quote, maintenanceMargin } = position
  const { currentLeverage, newMargin } = choice
  const { displayLeverage } = useTradeItemLeverageInfo({ instrument, leverage: position.leverage })
  const market = { instrument, quote, maintenanceMargin }
  if (!currentLeverage || !newMargin) {
    return <ReadOnlyMarginLeverage {...market} currentLeverage={Number(displayLeverage) || null} />
  }
  return (
    <AdjustMarginLeverage
      {...market}
      currentLeverage={currentLeverage}
      newMargin={newMargin}
      problem={choice.problem}
      isSubmitting={isSubmitting}
      onChangeLeverage={choice.onChangeLeverage}
    />
  )
}
