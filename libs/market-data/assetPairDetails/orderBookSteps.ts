import { createSelector } from 'reselect'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { getOrderOfMagnitude } from '@veltra/app-shared/utils/numbers'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { GetAssetPairFromAssetPairId } from '../pairs/pairFacts'
import { orderBookAggregationInvervalSelector } from './fields'
import { convertAssetPairIdToInstrument } from './marketKey'

const DEFAULT_DECIMALS = 2
const STEP_LIMIT = 1500

interface AskParams {
  assetPairId: string
  /** The lowest price asked, as far as it is known. */
  ask?: number | null
}

const toDecimalText = (digit: number, exponent: number) =>
  exponent < 0 ? `0.${'0'.repeat(-exponent - 1)}${digit}` : `${digit}${'0'.repeat(exponent)}`

/** 1, 2 and 5 times each power of ten. */
const listSteps = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index)
    .flatMap(exponent => [1, 2, 5].map(digit => toDecimalText(digit, exponent)))
    .filter(step => Number(step) < STEP_LIMIT)

/** The power of ten of the finest step: ten times the smallest change of the price. */
export const GetOrderBookStartOrderOfMagnitude = (state: RootState, params: { assetPairId: string }) =>
  1 - (GetAssetPairFromAssetPairId(state, params)?.pair_decimals ?? DEFAULT_DECIMALS)

/** The steps into which the prices of an order book can be gathered. The list stays the same while the ask moves little. */
export const GetOrderBookAggregationIntervals = createCachedSelector(
  ({ assetPairId, ask }: AskParams) => `${assetPairId} ${ask ? getOrderOfMagnitude(ask) : ''}`,
  ({ assetPairId, ask }) =>
    createSelector(
      [state => GetOrderBookStartOrderOfMagnitude(state, { assetPairId })],
      (start): readonly string[] =>
        ask ? listSteps(start, Math.max(start, getOrderOfMagnitude(ask) - 1)) : EMPTY_ARRAY,
    ),
)

/** The step that the user has chosen for a market, unless it no longer fits the price. */
export const orderBookSelectedAggregationIntervalSelector = (
  state: RootState,
  { instrument, ...params }: AskParams & { instrument?: string },
) => {
  const market = convertAssetPairIdToInstrument(params.assetPairId, !!instrument)
  const chosen = orderBookAggregationInvervalSelector(state)[market]
  const steps = GetOrderBookAggregationIntervals(state, params)
  return chosen && steps.some(step => Number(step) === chosen) ? chosen : null
}
