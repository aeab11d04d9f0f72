import { tradeBalancesSelector } from '@veltra/api/apiSlice'
import type { TradeBalance } from '@veltra/api/operations/tradingRecords'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { stringToNumberOrUndefined } from '@veltra/app-shared/utils/numbers'
import type { RootState } from '@veltra/framework/state'

// The margin account in the user's currency. What is missing or zero is no number.

const marginAccountSelector = (state: RootState) => tradeBalancesSelector(state)?.[quoteSelector(state)]
export const isMarginAccountKnownSelector = (state: RootState) => !!marginAccountSelector(state)

const createFigureSelector = (field: keyof TradeBalance) => (state: RootState) =>
  stringToNumberOrUndefined(marginAccountSelector(state)?.[field])

export const equitySelector = createFigureSelector('equity')
export const freeMarginSelector = createFigureSelector('free_margin')
/** What open positions use up. */
export const usedMarginSelector = createFigureSelector('margin')
/** What open positions cost at their opening. */
export const openingCostSelector = createFigureSelector('unrealized_cost')

/** In per cent. */
export const marginLevelSelector = (state: RootState) => {
  const equity = equitySelector(state)
  const usedMargin = usedMarginSelector(state)
  return equity && usedMargin ? (equity / usedMargin) * 100 : undefined
}
