import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { ListState, useLoadedRows } from '@veltra/common-components/list-state'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'
import { fetchFuturesFeeSchedules, fetchFuturesVolumesForFeeSchedules } from '@veltra/futures/slice/actions'
import {
  futuresFeeScheduleByIdSelector,
  futuresVolumesForFeeScheduleByIdSelector,
} from '@veltra/futures/slice/fees'
import { FeeInfoTable } from './FeeInfoTable'
import { FeeInfoTradeVolume } from './FeeInfoTradeVolume'
import { FeeSection } from './FeeSection'
import { VolumeToCome } from './VolumeToCome'

/** The schedule of all but a few contracts. */
const SCHEDULE = { id: '5b755fea-c5b0-4307-a66e-b392cd5bd931' }

export const FeesInfoFutures = () => {
  const { t } = useTranslation()
  const schedule = useParameterizedSelector(futuresFeeScheduleByIdSelector, SCHEDULE)
  const volume = useParameterizedSelector(futuresVolumesForFeeScheduleByIdSelector, SCHEDULE)
  const hasAccount = useSelector(hasFuturesAccountSelector)
  const tiers = useLoadedRows(schedule?.tiers, fetchFuturesFeeSchedules())
  return (
    <>
      {volume !== undefined && <FeeInfoTradeVolume volumeInUsd={volume} />}
      {volume === undefined && hasAccount && <VolumeToCome load={fetchFuturesVolumesForFeeSchedules()} />}
      <FeeSection name="futures">
        <ListState of={tiers} empty={t('Account.feeDetails.section.none')}>
          {rows => (
            <FeeInfoTable
              fees={rows.map(({ usdVolume, makerFee, takerFee }) => ({
                volume: usdVolume,
                maker: makerFee,
                taker: takerFee,
              }))}
              currentVolume={volume}
            />
          )}
        </ListState>
      </FeeSection>
    </>
  )
}
