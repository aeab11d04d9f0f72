import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { useNavigationTransition } from '@veltra/charts/technical/navigationTransition'
import { watchForeground } from '@veltra/common-components/polling/watchForeground'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Foundation } from '@veltra/design/Foundation'
import { fetchFuturesMarketOhlc } from '@veltra/futures/slice/actions'
import { isFuturesFetchEnabledSelector } from '@veltra/market-data/futures'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { Routes } from '@veltra/navigation/Routes'
import { useIsSeen } from '@veltra/navigation/sight'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { getAppState } from '@veltra/platform/appState'
import { useScrollByKeys } from '@veltra/platform/scrollByKeys'
import { useFuturesFigures } from '../hooks/useFuturesFigures'
import { useInstrument } from '../hooks/useInstrument'
import { useMarketParams } from '../hooks/useMarketParams'
import { HighLow24 } from './HighLow24'
import { IndexPrice } from './IndexPrice'
import { Stat } from './Stat'

const NO_TICKER: Ticker = {}

const Stats = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const future = useInstrument()
  const { formatRate, formatBasis, formatTimeLeft } = useFuturesFigures()
  const ticker =
    useTicker(baseSymbol, quoteSymbol, {
      instrument,
      // A sheet leaves the row in sight. The bar's lighter subscription alone would take the index price away.
      always: useIsSeen(),
      subscribeTo: [
        'indexPrice',
        'markPrice',
        'relativeFundingRate',
        'relativeFundingRatePrediction',
        'price',
        'maturityTime',
      ],
    }) ?? NO_TICKER
  return (
    <>
      <IndexPrice indexPrice={ticker.indexPrice} isFutures={!!instrument} />
      {instrument && !future?.maturity && (
        <Stat
          label={t('AssetPairDetails.Chart.fundingRate')}
          onLabelPress={() => navigate(Routes.HistoricalFundingRates, { instrument })}
          values={[formatRate(ticker.relativeFundingRate), formatRate(ticker.relativeFundingRatePrediction)]}
        />
      )}
      {future?.perpetual === false && (
        <Stat
          label={t('AssetPairDetails.Chart.basis')}
          values={[formatBasis(ticker.price, ticker.indexPrice)]}
        />
      )}
      <HighLow24 />
      {instrument && !!future?.maturity && (
        <Stat label={t('AssetPairDetails.Chart.expiresIn')} values={[formatTimeLeft(ticker.maturityTime)]} />
      )}
    </>
  )
}

const PLACEHOLDERS = [1, 2, 3].map(key => <SkeletonLoader.Text key={key} type="label3" width={100} />)

/** By then the last day has begun later, and may have lost its highest price. */
const QUARTER_OF_AN_HOUR = 15 * 60 * 1000

/** The figures of a market in one row. */
export const MarketStats = () => {
  const dispatch = useDispatch()
  const { instrument } = useMarketParams()
  const hasOpened = useNavigationTransition() === 'end'
  // A link may open the market before it is known that the visitor may see it.
  const canLoad = useSelector(isFuturesFetchEnabledSelector)
  const row = useRef<ScrollView>(null)
  useScrollByKeys(row)
  useEffect(() => {
    if (!instrument || !canLoad) return undefined
    const load = () => dispatch(fetchFuturesMarketOhlc(instrument))
    load()
    const timer = setInterval(() => getAppState() === 'active' && load(), QUARTER_OF_AN_HOUR)
    const stopWatching = watchForeground({ onReturn: load })
    return () => {
      clearInterval(timer)
      stopWatching()
    }
  }, [dispatch, instrument, canLoad])
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {hasOpened ? <Stats /> : PLACEHOLDERS}
    </ScrollView>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  row: { gap: spacing[5], paddingHorizontal: spacing[4], paddingVertical: spacing[2] },
})
