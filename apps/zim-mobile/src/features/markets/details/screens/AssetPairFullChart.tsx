import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { ChartButtons } from '@veltra/charts/technical/ChartButtons'
import { MarketChart } from '@veltra/charts/technical/MarketChart'
import { ZimAssetPairIcon } from '@veltra/design/asset-icon'
import { Foundation } from '@veltra/design/Foundation'
import { IconButton } from '@veltra/design/icon-button'
import { ChevronLeft } from '@veltra/design/icons/ChevronLeft'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { MarketTitle } from '../components/MarketTitle'
import { LANDSCAPE_HEADER_HEIGHT } from '../constants'
import { useChartInsets } from '../fullChart/useChartInsets'
import { useMarketParams } from '../hooks/useMarketParams'
import { MarketLabel } from '../navBar/MarketLabel'
import { NavBarPercentChange } from '../navBar/NavBarPercentChange'
import { NavBarPrice } from '../navBar/NavBarPrice'
import { NavBarVolume } from '../navBar/NavBarVolume'

/** The technical chart over the whole of a phone held sideways. */
export const AssetPairFullChart = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const ticker = useTicker(baseSymbol, quoteSymbol, {
    instrument,
    subscribeTo: ['price', 'last24HrChange', 'volume', 'volumeQuote'],
  })
  const insets = useChartInsets()
  return (
    <Screen>
      <MarketTitle />
      <View
        style={[
          styles.header,
          { marginTop: insets.top, paddingStart: insets.headerStart, paddingEnd: insets.headerEnd },
        ]}
      >
        <IconButton
          icon={ChevronLeft}
          tone="neutral"
          emphasis="none"
          accessibilityLabel={t('Shared.back')}
          onPress={goBack}
        />
        <ZimAssetPairIcon base={baseSymbol} quote={quoteSymbol} size="sm" />
        <MarketLabel />
        <NavBarVolume volume={instrument ? ticker?.volumeQuote : ticker?.volume} />
        <NavBarPrice price={ticker?.price} />
        <NavBarPercentChange percentChange={ticker?.last24HrChange} />
        <Layout flex />
        <ChartButtons isLandscape />
      </View>
      {/* Browsers give its page the whole of a wide window. */}
      <View
        nativeID="fullChart"
        style={[styles.chart, { paddingBottom: insets.bottom, paddingEnd: insets.chartEnd }]}
      >
        <MarketChart isLandscape />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  header: {
    minHeight: LANDSCAPE_HEADER_HEIGHT,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Foundation.spacing[3],
    paddingBottom: Foundation.spacing[2],
  },
  chart: { flex: 1 },
})
