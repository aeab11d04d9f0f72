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
  const { userLeverage, currentLeverage, onChangeLeverage, onToggleError } = choice
  const { displayLeverage } = useTradeItemLeverageInfo({ instrument, leverage: position.leverage })
  const market = { instrument, quote, maintenanceMargin }
  if (!userLeverage || !currentLeverage) {
    return <ReadOnlyMarginLeverage {...market} currentLeverage={Number(displayLeverage) || null} />
  }
  return (
    <AdjustMarginLeverage
      {...market}
      margin={position.margin}
      positionPnl={position.net}
      userLeverage={userLeverage}
      currentLeverage={currentLeverage}
      isSubmitting={isSubmitting}
      onChangeLeverage={onChangeLeverage}
      onToggleError={onToggleError}
    />
  )
}
