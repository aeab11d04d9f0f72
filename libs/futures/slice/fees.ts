import { maxBy } from 'es-toolkit/array'
import { createLoadingSelector, getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { mayHaveFuturesAccountSelector } from './access'
import { fetchFuturesVolumesForFeeSchedules, getFuturesTransferInfo } from './actions'

export const futuresFeeScheduleByIdSelector = ({ futures }: RootState, { id }: { id?: string }) =>
  futures.feeSchedules.find(({ uid }) => uid === id)

/** Nothing until it is known. A schedule that the venue doesn't list is one in which the user has traded nothing. */
export const futuresVolumesForFeeScheduleByIdSelector = (
  { futures: { volumesForFeeSchedules: volumes } }: RootState,
  { id = '' }: { id?: string },
) => (volumes ? (volumes[id] ?? 0) : undefined)

const isVolumeToComeSelector = (state: RootState) =>
  mayHaveFuturesAccountSelector(state) && !getLoading(state, fetchFuturesVolumesForFeeSchedules).hasFailed

/** The tier that the user's volume has reached; the first one for who has traded nothing, or as much as nobody can tell. */
export const futuresFeesByInstrumentSelector = (
  state: RootState,
  { instrument }: { instrument?: string },
) => {
  const id = futureInstrumentSelector(state, { symbol: instrument })?.feeScheduleUid
  const volume = futuresVolumesForFeeScheduleByIdSelector(state, { id })
  if (volume === undefined && isVolumeToComeSelector(state)) return undefined
  const reached = futuresFeeScheduleByIdSelector(state, { id })?.tiers.filter(
    ({ usdVolume }) => usdVolume <= (volume ?? 0),
  )
  return reached && maxBy(reached, ({ usdVolume }) => usdVolume)
}

export const futuresTransferInfo = ({ futures }: RootState) => futures.transferInfo
export const futuresAssetTransferInfoSelector = (
  state: RootState,
  { assetName }: { assetName: string; assetId?: string },
) => futuresTransferInfo(state)?.find(({ asset }) => asset === assetName)
export const isFuturesTransferInfoLoadingSelector = createLoadingSelector(getFuturesTransferInfo)
