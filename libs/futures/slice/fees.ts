import { maxBy } from 'es-toolkit/array'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { getFuturesTransferInfo } from './actions'

export const futuresFeeScheduleByIdSelector = ({ futures }: RootState, { id }: { id?: string }) =>
  futures.feeSchedules.find(({ uid }) => uid === id)

/** Nothing until it is known. A schedule that the venue doesn't list is one in which the user has traded nothing. */
export const futuresVolumesForFeeScheduleByIdSelector = (
  { futures: { volumesForFeeSchedules: volumes } }: RootState,
  { id = '' }: { id?: string },
) => (volumes ? (volumes[id] ?? 0) : undefined)

/** The tier that the user's volume has reached; the first one for who has traded nothing. */
export const futuresFeesByInstrumentSelector = (
  state: RootState,
  { instrument }: { instrument?: string },
) => {
  const id = futureInstrumentSelector(state, { symbol: instrument })?.feeScheduleUid
  const volume = futuresVolumesForFeeScheduleByIdSelector(state, { id }) ?? 0
  const reached = futuresFeeScheduleByIdSelector(state, { id })?.tiers.filter(
    ({ usdVolume }) => usdVolume <= volume,
  )
  return reached && maxBy(reached, ({ usdVolume }) => usdVolume)
}

export const futuresTransferInfo = ({ futures }: RootState) => futures.transferInfo
export const futuresAssetTransferInfoSelector = (
  state: RootState,
  { assetName }: { assetName: string; assetId?: string },
) => futuresTransferInfo(state)?.find(({ asset }) => asset === assetName)
export const isFuturesTransferInfoLoadingSelector = createLoadingSelector(getFuturesTransferInfo)
