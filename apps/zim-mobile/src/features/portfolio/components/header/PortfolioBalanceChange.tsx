import { use, useCallback } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Screen } from '@veltra/design/screen'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { LiveView } from '@veltra/platform/liveView'
import type { ChartReading } from '../chart/reading'
import { ReadingText } from './ReadingText'

interface PortfolioBalanceChangeProps {
  /** Absent while it can't be told. */
  balance?: number | null
  /** The asset in which it is counted; the user's currency unless told otherwise. */
  balanceAsset?: string
  isLoading?: boolean
  /** Keeps the text as large when the page scrolls. */
  noScrollFontSize?: boolean
  testID?: string
}

const THIN_SPACE = '\u2009'

/** From the size of one heading to that of the next, while the page scrolls this far. */
const SMALL = 24 / 28
const SCROLL_DISTANCE = 32

const shrink = (scrollPosition: number) => {
  'worklet'
  const progress = Math.min(1, Math.max(0, scrollPosition / SCROLL_DISTANCE))
  return { scale: 1 - (1 - SMALL) * progress }
}
const keepSize = () => {
  'worklet'
  return { scale: 1 }
}

const TYPES = [
  ['heading2', 28],
  ['heading4', 20],
  ['heading5', 16],
] as const
/** Of its size, which is how wide a digit is at most. */
const DIGIT_WIDTH = 0.55
/** In points: what stands beside a value. */
const ROOM_AROUND = 80

/** The largest type in which the value shows as a whole, also where a browser is zoomed. */
const useFittingType = (value: string) => {
  const { width, fontScale } = useWindowDimensions()
  const room = (width - ROOM_AROUND) / fontScale
  return TYPES.find(([, size]) => value.length * DIGIT_WIDTH * size <= room)?.[0] ?? 'heading5'
}

/** The value of a page, or that of the point which is scrubbed on its chart. */
export const PortfolioBalanceChange = ({
  balance,
  balanceAsset,
  isLoading = false,
  noScrollFontSize = false,
  testID,
}: PortfolioBalanceChangeProps) => {
  const { width } = useWindowDimensions()
  const scrollPosition = use(Screen.ScreenContext)?.scrollPosition
  const quote = useSelector(quoteSelector)
  const asset = balanceAsset ?? quote
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: asset })
  const { formatter } = useGetFormattedValueAndCommonName({
    assetId: asset,
    // Of a coin that the user owns every fraction counts, but not of what all is worth in it.
    decimalPrecision: isFiat || !balanceAsset ? 'display_decimals' : undefined,
    isShort: true,
  })
  const isKnown = typeof balance === 'number'
  const resting = isKnown ? formatter.format(balance) : DISPLAY_NULL_NUMBER
  const type = useFittingType(resting)

  const readValue = useCallback(
    (reading: ChartReading) => ({ text: reading.isChartActive ? reading.balance : resting }),
    [resting],
  )
  const readAsset = useCallback(
    ({ isChartActive }: ChartReading) => {
      const shown = isChartActive ? quote : asset
      const name = isChartActive || isKnown ? getCommonAssetName(shown) : ''
      return { text: THIN_SPACE + name, tone: 'neutral' as const }
    },
    [quote, asset, isKnown],
  )

  if (isLoading) return <SkeletonLoader.Text type="heading2" width={width / 3} />
  return (
    <LiveView value={scrollPosition} toStyle={noScrollFontSize ? keepSize : shrink} style={styles.value}>
      <View style={styles.amount}>
        <ReadingText type={type} read={readValue} testID={testID} />
      </View>
      <ReadingText type={type} read={readAsset} />
    </LiveView>
  )
}

const styles = StyleSheet.create({
  // The amount stays whole, and its unit goes below where both don't fit.
  value: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    transformOrigin: 'left center',
  },
  amount: { maxWidth: '100%' },
})
