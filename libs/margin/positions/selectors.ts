import { createSelector } from 'reselect'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { CountryWithMarginSelector } from '@veltra/market-data/pairs/pairFacts'
import {
  equitySelector,
  freeMarginSelector,
  marginLevelSelector,
  openingCostSelector,
  usedMarginSelector,
} from '../account/marginFigures'
import { fetchBundledPositions } from './actions'

/** By the id of the trade that opened each; null until they have loaded. */
export const spotOpenPositionsSelector = ({ positions }: RootState) => positions.openPositions
/** Those of each market summed up, by market; null until they have loaded. */
export const spotOpenBundledPositionsSelector = ({ positions }: RootState) => positions.openBundledPositions

// Those of a market summed up

/** Null until they have loaded. */
export const spotOpenBundledPositionsFormattedSelector = createSelector(
  [spotOpenBundledPositionsSelector],
  (positions): readonly OpenPosition[] | null => positions && Object.values(positions),
)
export const openBundledPositionsCountSelector = (state: RootState) =>
  spotOpenBundledPositionsFormattedSelector(state)?.length ?? 0
export const hasSpotOpenBundledPositionsSelector = (state: RootState) =>
  openBundledPositionsCountSelector(state) > 0
/** Where no margin is offered there is nothing to wait for. */
export const isLoadingFistTimeOpenBundledPositionsSelector = (state: RootState) =>
  isAuthenticatedSelector(state) &&
  CountryWithMarginSelector(state) &&
  spotOpenBundledPositionsSelector(state) === null

interface OfMarket {
  assetPairId: string
}

export const openPositionByMarketSelector = (state: RootState, { assetPairId }: OfMarket) =>
  spotOpenBundledPositionsFormattedSelector(state)?.find(({ pair }) => pair === assetPairId)
/** It was closed, by whichever order; nobody can say so before the positions have loaded. */
export const isPositionOfMarketClosedSelector = (state: RootState, market: OfMarket) =>
  spotOpenBundledPositionsSelector(state) !== null && !openPositionByMarketSelector(state, market)
export const numberOfPositionsInBundledPositionSelector = (state: RootState, market: OfMarket) =>
  Number(openPositionByMarketSelector(state, market)?.positions ?? 0)

interface OfAsset {
  assetId: string
}

/** Nothing until they have loaded. */
export const openBundledPositionsByAssetSelector = createCachedSelector(
  ({ assetId }: OfAsset) => assetId,
  ({ assetId }) =>
    createSelector([spotOpenBundledPositionsFormattedSelector], positions =>
      positions?.filter(({ base }) => base === assetId),
    ),
)
/** Whether it can be told at all; a list without positions counts too. */
export const isOpenBundledPositionExistingByAssetSelector = (state: RootState, asset: OfAsset) =>
  !!openBundledPositionsByAssetSelector(state, asset)

// One by one

export const isLoadingFistTimeOpenPositionsSelector = (state: RootState) =>
  spotOpenPositionsSelector(state) === null

/** Newest first. */
export const getGroupedOpenPositionsByMarketSelector = createCachedSelector(
  ({ assetPairId }: OfMarket) => assetPairId,
  ({ assetPairId }) =>
    createSelector([spotOpenPositionsSelector], (positions): readonly OpenPosition[] => {
      const found = Object.values(positions ?? {}).filter(({ pair }) => pair === assetPairId)
      return found.length > 0
        ? found.toSorted((one, other) => Number(other.time) - Number(one.time))
        : EMPTY_ARRAY
    }),
)

/** Null until they have loaded. */
export const singleOpenPositionByIdSelector = (state: RootState, { positionId }: { positionId: string }) => {
  const positions = spotOpenPositionsSelector(state)
  return positions && positions[positionId]
}

interface OfTransaction {
  transactionId: string
}

export const openPositionTransactionByIdSelector = (state: RootState, { transactionId }: OfTransaction) =>
  singleOpenPositionByIdSelector(state, { positionId: transactionId })
export const hasOpenPositionTransactionByIdSelector = (state: RootState, transaction: OfTransaction) =>
  !!openPositionTransactionByIdSelector(state, transaction)
export const isOpenPositionTransactionExistingSelector = hasOpenPositionTransactionByIdSelector

// What goes with them

export const positionsSummaryTabSelector = ({ positions }: RootState) => positions.selectedSummaryTab
export const positionsErrorForActionType = ({ positions }: RootState, type: string) =>
  positions.errors?.[type] ?? null
/** Why the open margin positions could not be loaded. */
export const errorForBundledPositionsSelector = (state: RootState) =>
  positionsErrorForActionType(state, fetchBundledPositions.type)
/** What was known before a failure stays in sight. */
export const areMarginPositionsMissingSelector = (state: RootState) =>
  spotOpenBundledPositionsSelector(state) === null && errorForBundledPositionsSelector(state) !== null

/** The margin account in the user's currency. */
export const marginSummarySelector = createSelector(
  [
    quoteSelector,
    equitySelector,
    freeMarginSelector,
    marginLevelSelector,
    usedMarginSelector,
    openingCostSelector,
  ],
  (appCurrency, equity, freeMargin, marginLevel, usedMargin, openingCost) => ({
    appCurrency,
    equity,
    freeMargin,
    marginLevel,
    usedMargin,
    openingCost,
    leverage: equity ? new NumberValue(openingCost ?? 0).divide(equity, 2).toNumber() : 0,
  }),
)
