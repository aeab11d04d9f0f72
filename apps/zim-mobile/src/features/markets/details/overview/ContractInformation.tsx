import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { percentFormatterSelector } from '@veltra/app-shared/formatting'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Divider } from '@veltra/design/divider'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isFuturesSignInSettledSelector } from '@veltra/futures/slice/access'
import { fetchFuturesFeeSchedules, fetchFuturesVolumesForFeeSchedules } from '@veltra/futures/slice/actions'
import { futuresFeesByInstrumentSelector } from '@veltra/futures/slice/fees'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { FEE_DECIMALS } from '../constants'
import { useFuturesFigures } from '../hooks/useFuturesFigures'
import { useInstrument } from '../hooks/useInstrument'
import { getLocalTimezoneLabel } from './getLocalTimezoneLabel'
import { ValueRow } from './ValueRow'

/** "0.0200% / 0.0500%", for who makes a price and for who takes it. They depend on what the user trades. */
const FeeRow = ({ instrument }: { instrument: string }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const fees = useParameterizedSelector(futuresFeesByInstrumentSelector, { instrument })
  const formatter = useParameterizedSelector(percentFormatterSelector, { numDecimals: FEE_DECIMALS })
  const isSettled = useSelector(isFuturesSignInSettledSelector)
  useEffect(() => void dispatch(fetchFuturesFeeSchedules()), [dispatch, instrument])
  useEffect(() => {
    if (isSettled) dispatch(fetchFuturesVolumesForFeeSchedules())
  }, [dispatch, instrument, isSettled])
  const value = fees && [fees.makerFee, fees.takerFee].map(fee => formatter.format(fee / 100)).join(' / ')
  return <ValueRow label={t('AssetPairDetails.Overview.fee')} value={value} />
}

const FundingRates = ({ ticker, instrument }: { ticker: Ticker; instrument: string }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { formatRate } = useFuturesFigures()
  const { relativeFundingRatePrediction: prediction, nextFundingRateTime: nextTime } = ticker
  const rate = formatRate(ticker.relativeFundingRate)
  return (
    <>
      <ValueRow
        splitValue
        label={t('AssetPairDetails.Overview.fundingRate')}
        onLabelPress={() => navigate(Routes.HistoricalFundingRates, { instrument })}
        value={rate && `${rate} /hr`}
      />
      <ValueRow
        splitValue
        label={t('AssetPairDetails.Overview.predictedFundingRate')}
        value={
          prediction === undefined || !nextTime
            ? undefined
            : `${formatRate(prediction)} @ ${t('TIME_SIMPLE', { val: nextTime })} ${getLocalTimezoneLabel()}`
        }
      />
    </>
  )
}

/** What only futures have: fees of their own, and an expiry or funding. */
export const ContractInformation = ({ ticker, instrument }: { ticker: Ticker; instrument: string }) => {
  const { t } = useTranslation()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const record = useInstrument()
  const { formatBasis, formatTimeLeft } = useFuturesFigures()
  return (
    <>
      <Divider spacingBottom={4} />
      {isSignedIn && <FeeRow instrument={instrument} />}
      {record?.maturity ? (
        <ValueRow
          label={t('AssetPairDetails.Overview.expiresIn')}
          value={formatTimeLeft(ticker.maturityTime)}
        />
      ) : (
        <FundingRates ticker={ticker} instrument={instrument} />
      )}
      {record?.perpetual === false && (
        <ValueRow
          label={t('AssetPairDetails.Overview.basis')}
          value={formatBasis(ticker.markPrice, ticker.indexPrice)}
        />
      )}
    </>
  )
}
