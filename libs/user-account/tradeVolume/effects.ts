/*
 * Loads the user's trade volume and fees for one pair when `fetch` is dispatched while signed in,
 * and stores them under modern asset names. Signing out cancels a request under way.
 */
import {
  storeTradeVolume,
  fetch,
  type PairFee,
  type TradeVolumeWithFees,
} from '@veltra/api/apiSlice/actions/tradeVolume'
import { legacyToModernAssetId, legacyToModernAssetPairId } from '@veltra/api/assetNames'
import { getTradesVolume } from '@veltra/api/operations/trades'
import type { FeeLevel, TradeVolume } from '@veltra/api/operations/tradingRecords'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'

/** The exchange answers for the one pair that was asked for. */
const byPair = ([level]: readonly FeeLevel[]): Record<string, PairFee> =>
  level ? { [legacyToModernAssetPairId(level.pair)]: level } : {}

/**
 * Where no maker fees are given, the ordinary fees stand in for them. An empty list of fees
 * becomes an empty record, and that also holds for an empty maker list, since only a missing one
 * falls back.
 */
export const transformTradeVolume = (answer: TradeVolume): TradeVolumeWithFees => ({
  currency: legacyToModernAssetId(answer.asset),
  volume: answer.volume,
  fees: byPair(answer.fees),
  fees_maker: byPair(answer.fees_maker ?? answer.fees),
})

const createTradeVolumeEffects = (getVolume: typeof getTradesVolume): readonly Effect[] => [
  createLoadingStateEpic(
    fetch,
    ({ payload: { pair } }) => getVolume({ query: { fee_info: true, pair } }),
    ({ data }) => {
      // Only the first entry is used; with no result or an empty one, nothing is stored.
      const [answer] = data.result ?? []
      return answer && storeTradeVolume(transformTradeVolume(answer))
    },
    {
      filter: (_action, state) => isAuthenticatedSelector(state),
      cancelStream: filterSignOutAction,
      retries: 3,
      retryDelay: 3000,
    },
  ),
]

export const tradeVolumeEffects = createTradeVolumeEffects(getTradesVolume)
