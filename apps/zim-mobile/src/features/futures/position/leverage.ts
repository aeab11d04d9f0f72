import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'

interface LeverageChange {
  /** What the position binds now, in the quote asset like all amounts. */
  margin: NumberInput
  maintenanceMargin: NumberInput
  /** What the position has gained or lost. */
  positionPnl: NumberInput
  /** The leverage that holds. */
  userLeverage: number
  leverage: number
}

/** What the position would bind with another leverage. */
export const getNewMargin = ({ margin, userLeverage, leverage }: LeverageChange) =>
  new NumberValue(margin).multiply(userLeverage).divide(leverage)

/** Why the venue would refuse a leverage, as the last part of the text's key. */
export const findLeverageProblem = (change: LeverageChange, availableMargin: string | null) => {
  if (change.leverage === change.userLeverage) return undefined
  const newMargin = getNewMargin(change)
  if (availableMargin !== null && newMargin.subtract(change.margin).gt(availableMargin)) {
    return 'insufficientMargin'
  }
  return newMargin.add(change.positionPnl).gt(change.maintenanceMargin) ? undefined : 'wouldCauseLiquidation'
}
