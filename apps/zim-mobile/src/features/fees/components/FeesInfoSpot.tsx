import { useSelector } from 'react-redux'
import { DEFAULT_ASSET_PAIR_ID, fetch } from '@veltra/api/apiSlice/actions/tradeVolume'
import { tradeVolumeSelector } from '@veltra/api/apiSlice/selectors'
import { useTradeVolumeData } from '@veltra/common-components/polling/useTradeVolumeData'
import type { RootState } from '@veltra/framework/state'
import { pairSelector } from '@veltra/market-data/assets/selectors'
import { feesFromPair } from '../feeTiers'
import { FeeInfoTable } from './FeeInfoTable'
import { FeeInfoTradeVolume } from './FeeInfoTradeVolume'
import { FeeSection } from './FeeSection'
import { VolumeToCome } from './VolumeToCome'

// All markets of a kind have the fees of their greatest.
const spotPairSelector = (state: RootState) => pairSelector(state, { base: 'XBT', quote: 'USD' })
const spotFxPairSelector = (state: RootState) => pairSelector(state, { base: 'USDT', quote: 'USD' })

export const FeesInfoSpot = () => {
  const record = useSelector(tradeVolumeSelector)
  const spotPair = useSelector(spotPairSelector)
  const spotFxPair = useSelector(spotFxPairSelector)
  // Orders may have been filled since.
  useTradeVolumeData(DEFAULT_ASSET_PAIR_ID, { forceInitFetch: true })
  const volume = record ? Number(record.volume) : undefined
  return (
    <>
      {volume === undefined ? <VolumeToCome load={fetch()} /> : <FeeInfoTradeVolume volumeInUsd={volume} />}
      <FeeSection name="spot">
        <FeeInfoTable fees={feesFromPair(spotPair)} currentVolume={volume} />
      </FeeSection>
      <FeeSection name="spotFx">
        <FeeInfoTable fees={feesFromPair(spotFxPair)} currentVolume={volume} />
      </FeeSection>
    </>
  )
}
