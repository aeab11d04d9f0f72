import { useCallback } from 'react'
import { useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'
import { enablePortfolioChartsSelector } from '@veltra/app-shared/flags/featureSelectors'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { portfolioChartTypeSelector } from '@veltra/portfolio/balances/selectors'
import type { ChartReading } from '../chart/reading'
import { ReadingText } from './ReadingText'

interface PortfolioPercentChangeProps {
  style?: StyleProp<ViewStyle>
  /** The page of one asset tells its change beside profits and losses too. */
  assetId?: string
  isLoading?: boolean
  hasError?: boolean
}

/** Keeps the height of the line. */
const BLANK = '\u00a0'

export const PortfolioPercentChangeComponent = ({
  style,
  assetId,
  isLoading = false,
  hasError = false,
}: PortfolioPercentChangeProps) => {
  const { width } = useWindowDimensions()
  const isHidden = useSelector(portfolioChartTypeSelector) === 'pnl' && !assetId
  const read = useCallback(
    ({ percentChange, percentChangeColor }: ChartReading) => {
      if (hasError) return { text: DISPLAY_NULL_NUMBER, tone: 'neutral' as const }
      return { text: (!isHidden && percentChange) || BLANK, tone: percentChangeColor }
    },
    [hasError, isHidden],
  )
  return (
    <View style={style}>
      {isLoading ? (
        <SkeletonLoader.Text type="label1" width={width / 6} />
      ) : (
        <ReadingText type="label1" read={read} />
      )}
    </View>
  )
}

/** What came of the value of a page over the time that its chart shows, or up to the point which is scrubbed. */
export const PortfolioPercentChange = (props: PortfolioPercentChangeProps) =>
  useSelector(enablePortfolioChartsSelector) ? <PortfolioPercentChangeComponent {...props} /> : null
