import { useMemo } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSelector } from 'react-redux'
import { OrderBookVolume } from '@veltra/app-shared/formatting/selectors'
import { getProgressData } from '@veltra/charts/depth/getProgressData'
import { useIsLoadingFirstTime } from '@veltra/common-components/polling/useIsLoadingFirstTime'
import { spacing } from '@veltra/design/tokens/metrics'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getOrderBookVolumeFormatSelector } from '@veltra/market-data/assetPairDetails/fields'
import { GetAssetPairPairDecimalsSelector } from '@veltra/market-data/pairs/pairFacts'
import { ColumnHeadings } from '../components/ColumnHeadings'
import { useHandlePricePress } from '../hooks/useHandlePricePress'
import { useMarketParams } from '../hooks/useMarketParams'
import { usePriceFormatter } from '../hooks/usePriceFormatter'
import { OrderBookButtons } from './OrderBookButtons'
import { OrderBookLoading } from './OrderBookLoading'
import { Side } from './Side'
import { useOrderBookOrders } from './useOrderBookOrders'

const ROWS = 8
/** Prices with so many decimals need a smaller font. */
const MANY_DECIMALS = 8

/** In points, as wide as a browser is that shows a phone's page twice as large. */
const TIGHT_WINDOW = 300

const COLUMNS = [
  ['amount', 'start'],
  ['price', 'middle'],
  ['amount', 'end'],
] as const

/** The live order book of the market: what is bid on the left, what is asked on the right. */
export const OrderBook = () => {
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useMarketParams()
  const bids = useOrderBookOrders(base, quote, instrument, 'bids', ROWS)
  const asks = useOrderBookOrders(base, quote, instrument, 'asks', ROWS)
  const volumeMode = useSelector(getOrderBookVolumeFormatSelector)
  const progress = useMemo(() => getProgressData(asks, bids, volumeMode), [asks, bids, volumeMode])
  const isEmpty = bids.length === 0 && asks.length === 0
  const isLoadingFirstTime = useIsLoadingFirstTime(isEmpty, true)

  const decimals = useParameterizedSelector(GetAssetPairPairDecimalsSelector, { assetPairId: base + quote })
  const isTight = useWindowDimensions().width < TIGHT_WINDOW
  const isUsingSmallFont = decimals >= MANY_DECIMALS || isTight
  const { handlePricePress } = useHandlePricePress('Order Form - Prefill from order book')

  const sideProps = {
    isUsingSmallFont,
    isTight,
    volumeMode,
    priceFormatter: usePriceFormatter(),
    volumeFormatter: useParameterizedSelector(OrderBookVolume, {
      base,
      hideDecimals: decimals >= MANY_DECIMALS,
    }),
    onPress: handlePricePress,
  }
  return (
    <View style={styles.panel}>
      <ColumnHeadings columns={COLUMNS} />
      {isEmpty ? (
        <OrderBookLoading numRows={ROWS} isUsingSmallFont={isUsingSmallFont} />
      ) : (
        <View style={styles.sides}>
          <Side {...sideProps} isBid data={bids} progress={progress.bids} />
          <Side {...sideProps} isBid={false} data={asks} progress={progress.asks} />
        </View>
      )}
      {!isLoadingFirstTime && (
        <OrderBookButtons
          // Another market begins with its own first ask.
          key={instrument ?? base + quote}
          base={base}
          quote={quote}
          instrument={instrument}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1, justifyContent: 'space-between', paddingBottom: spacing[1] },
  sides: { flexDirection: 'row', gap: spacing[1] },
})
