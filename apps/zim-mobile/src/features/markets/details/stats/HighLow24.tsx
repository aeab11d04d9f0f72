import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import {
  fetchChartSummary,
  monitorSummary,
  stopMonitorSummary,
} from '@veltra/market-data/assetPairDetails/actions'
import { useMarketParams } from '../hooks/useMarketParams'
import { usePriceFormatter } from '../hooks/usePriceFormatter'
import { useSummaries } from '../hooks/useSummaries'
import { useWeekFailure } from '../overview/useWeekFailure'
import { Stat } from './Stat'

/** Keeps what all of the screen tells of the market's day and week up to date. */
const useSummaryUpdates = () => {
  const dispatch = useDispatch()
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useMarketParams()
  useFocusEffect(useCallback(() => void dispatch(fetchChartSummary(base + quote)), [dispatch, base, quote]))
  useEffect(() => {
    dispatch(monitorSummary({ base, quote, instrument }))
    return () => void dispatch(stopMonitorSummary())
  }, [dispatch, base, quote, instrument])
}

export const HighLow24 = () => {
  const { t } = useTranslation()
  useSummaryUpdates()
  const formatter = usePriceFormatter()
  const { day } = useSummaries()
  const { hasFailed } = useWeekFailure()
  const unknown = hasFailed ? t('AssetPairDetails.Header.noValueChange') : undefined
  const format = (price?: number) => (price === undefined ? unknown : formatter.format(price))
  return (
    <>
      <Stat label={t('AssetPairDetails.Chart.24low')} values={[format(day?.low)]} />
      <Stat label={t('AssetPairDetails.Chart.24high')} values={[format(day?.high)]} />
    </>
  )
}
