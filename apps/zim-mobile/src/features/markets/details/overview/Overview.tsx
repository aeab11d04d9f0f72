import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useNavigationTransition } from '@veltra/charts/technical/navigationTransition'
import { ListSummaryItem } from '@veltra/common-components/info-rows/ListSummaryItem'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetPairHasIndexSelector } from '@veltra/market-data/pairs/pairFacts'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import type { TickerField } from '@veltra/market-data/tickers/streams'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { useMarketParams } from '../hooks/useMarketParams'
import { IndexPrice } from '../stats/IndexPrice'
import { AssetDescription } from './AssetDescription'
import { ContractInformation } from './ContractInformation'
import { HighLowSummary } from './HighLowSummary'
import { PriceChange24 } from './PriceChange24'
import { OpenInterest, Volume1W, Volume24 } from './volumes'

const FIELDS: readonly TickerField[] = [
  'indexPrice',
  'markPrice',
  'last24HrChange',
  'price',
  'volume',
  'volumeQuote',
  'relativeFundingRate',
  'relativeFundingRatePrediction',
  'nextFundingRateTime',
  'maturityTime',
  'openInterest',
]
const NO_TICKER: Ticker = {}

const Rows = () => {
  const { t } = useTranslation()
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useMarketParams()
  const ticker = useTicker(base, quote, { instrument, subscribeTo: FIELDS }) ?? NO_TICKER
  const hasIndex = useParameterizedSelector(assetPairHasIndexSelector, { base, quote })
  const isFutures = !!instrument
  return (
    <>
      {isFutures && (
        <ListSummaryItem
          label={t('AssetPairDetails.Overview.markPrice')}
          value={<IndexPrice showCurrency isFutures indexPrice={ticker.price} />}
        />
      )}
      {(isFutures || hasIndex) && (
        <ListSummaryItem
          label={t('AssetPairDetails.Overview.indexPrice')}
          value={<IndexPrice showCurrency isFutures={isFutures} indexPrice={ticker.indexPrice} />}
        />
      )}
      <ListSummaryItem
        label={t('AssetPairDetails.Overview.24PriceChange')}
        value={<PriceChange24 percentChange={ticker.last24HrChange} price={ticker.price} />}
      />
      <ListSummaryItem
        label={t('AssetPairDetails.Overview.24HVol')}
        value={<Volume24 volume={ticker.volume} volumeInQuote={isFutures ? ticker.volumeQuote : undefined} />}
      />
      {isFutures && ticker.openInterest !== undefined && (
        <ListSummaryItem
          label={t('AssetPairDetails.Overview.openInterest')}
          value={<OpenInterest asset={base} openInterest={ticker.openInterest} />}
        />
      )}
      {instrument && <ContractInformation ticker={ticker} instrument={instrument} />}
      <HighLowSummary />
      <ListSummaryItem
        label={t('AssetPairDetails.Overview.1WAvgVolHigh')}
        value={<Volume1W markPrice={isFutures ? ticker.markPrice : undefined} />}
      />
      <AssetDescription />
    </>
  )
}

/** The key figures of the open market, and what its asset is. */
export const Overview = () => (
  <Container.Bottom>
    {useNavigationTransition() === 'end' ? (
      <Layout spacingTop={3}>
        <Rows />
      </Layout>
    ) : (
      <View style={styles.loading}>
        <LoadingSpinner />
      </View>
    )}
  </Container.Bottom>
)

const styles = StyleSheet.create({
  loading: { minHeight: 200, alignItems: 'center', justifyContent: 'center' },
})
