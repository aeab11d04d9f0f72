import type { OrderSide } from '@veltra/api/enumerations'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { RootState } from '@veltra/framework/state'
import { pairSelector } from '../assets/selectors'
import { CountryWithMarginSelector } from './pairFacts'

interface PairAndSide {
  base: string
  quote: string
  tradeType: OrderSide
}

/** Those that the user may take for this pair and side. */
export const availableLeverageSelector = (state: RootState, { tradeType, ...pair }: PairAndSide) => {
  const leverages = pairSelector(state, pair)?.[tradeType === 'buy' ? 'leverage_buy' : 'leverage_sell']
  return leverages && CountryWithMarginSelector(state) ? leverages : EMPTY_ARRAY
}

export const findHighest = (leverages: readonly number[]) =>
  leverages.length > 0 ? Math.max(...leverages) : null

/** The highest leverage that the user may take for this pair and side; null without margin. */
export const maxAvailableLeverageSelector = (state: RootState, parameters: PairAndSide) =>
  findHighest(availableLeverageSelector(state, parameters))
