/*
 * Draws the depth data as a chart with a scrubber, a volume axis, a row of prices and the range
 * buttons. The points become chart entries once, and the areas, the axis and the interactions all
 * work from that same list, so they agree on positions. Without data there is a loading indicator
 * and no buttons; with too few points a hint takes the place of the chart.
 */
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getNumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { SectionActivityIndicator } from '@veltra/common-components/SectionActivityIndicator'
import { useTypeStyle } from '@veltra/design/hooks'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { ChartInteractions } from '../line/ChartInteractions'
import type { ChartEntry } from '../line/types'
import { DepthAreas } from './DepthAreas'
import { DepthButtons, type DepthButtonsProps } from './DepthButtons'
import type { DepthData } from './depthData'
import { VolumeAxis } from './VolumeAxis'

const SCRUBBER_COLORS = { dark: color.purple[400], light: color.grey[1200] }

type Format = (value: number) => string

export interface DepthChartProps {
  /** None until the book has come. */
  data?: DepthData
  /**
   * In percent of the mid price; it decides which spans the buttons offer.
   */
  maxSpan: number
  /**
   * The id of a span, which is its percentage as text, such as "0.5".
   */
  selectedDepth: string
  onSelectDepth: DepthButtonsProps['onChange']
  formatPrice: Format
  formatVolume: Format
  locale: string
}

/** As exact as they are: the mid price may have more decimals than the market. */
const EXACT = { maxFractions: 12 }

/**
 * Expects the lowest price, the mid price and the highest price in this order, since the row
 * spreads them from left to right beneath the chart.
 */
const Prices = ({ prices, locale }: { prices: readonly number[]; locale: string }) => (
  <Layout horizontal justify="between" spacingHorizontal={2} spacingTop={1}>
    {prices.map(price => (
      <Text key={price} type="label4" tone="neutral" maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}>
        {getNumberFormatter(locale, EXACT).format(price)}
      </Text>
    ))}
  </Layout>
)

type PlotProps = Pick<DepthChartProps, 'formatPrice' | 'formatVolume' | 'locale'> & {
  /**
   * Sorted by rising price: the first and the last entry are taken as the edges of the chart.
   */
  entries: readonly ChartEntry[]
  /**
   * Undefined for a book of one side, which is then drawn in a single colour.
   */
  midPoint?: number
}

const Plot = ({ entries, midPoint, formatPrice, formatVolume, locale }: PlotProps) => {
  // Keeps its identity while the entries do, so that the memoized axis isn't given a new list on
  // each render.
  const volumes = useMemo(() => entries.map(({ y }) => y), [entries])
  const labelTextStyle = useTypeStyle('plex/10/semiboldCaps')
  // Puts the price above the volume on a line of its own. Without an entry the label is empty.
  const formatLabel = (entry?: ChartEntry) =>
    entry ? `${formatPrice(entry.x)}\n${formatVolume(entry.y)}` : ''
  return (
    <ChartInteractions data={entries} locale={locale} enableDepthChartCorrection>
      <DepthAreas entries={entries} midPoint={midPoint} />
      <VolumeAxis volumes={volumes} locale={locale} />
      <ChartInteractions.Line color={SCRUBBER_COLORS[useTheme()]} lineTopOffset={40} />
      <ChartInteractions.Label
        formatter={formatLabel}
        textStyle={[labelTextStyle, styles.labelText]}
        style={styles.label}
      />
    </ChartInteractions>
  )
}

export const DepthChart = ({
  data,
  maxSpan,
  selectedDepth,
  onSelectDepth,
  formatPrice,
  formatVolume,
  locale,
}: DepthChartProps) => {
  const { t } = useTranslation()
  // Drawing the narrower side on can take the bids to zero or below: a best bid of 1 with asks
  // from 2 to 3.9 gets a point at -0.9. Such points are dropped, as they are no prices. The memo
  // keeps the list the same between books.
  const entries = useMemo(
    () =>
      (data?.points ?? []).filter(({ price }) => price > 0).map(({ price, vol }) => ({ x: price, y: vol })),
    [data],
  )
  // Stays undefined both before the book has come and for a book of one side, so that three levels
  // on one side aren't mistaken for a range that is too small.
  const { midPoint } = data ?? {}
  // The best bid, the mid price and the best ask make no chart.
  const isRangeTooSmall = midPoint !== undefined && entries.length === 3
  // The buttons stay below the hint as well, since widening the range is the way out of it.
  return (
    <View style={styles.section}>
      {isRangeTooSmall ? (
        <Layout flex justify="center" spacingHorizontal={5}>
          <Text type="body2" tone="neutral" textAlign="center">
            {t('AssetPairDetails.depth.rangeTooSmall')}
          </Text>
        </Layout>
      ) : (
        <View style={styles.chart}>
          <Plot {...{ entries, midPoint, formatPrice, formatVolume, locale }} />
          {midPoint !== undefined && entries.length >= 3 && (
            <Prices prices={[entries[0]!.x, midPoint, entries.at(-1)!.x]} locale={locale} />
          )}
        </View>
      )}
      {data && (
        <Layout align="center" spacingVertical={2}>
          <DepthButtons selected={selectedDepth} maxSpan={maxSpan} onChange={onSelectDepth} />
        </Layout>
      )}
      <SectionActivityIndicator isLoading={!data} />
    </View>
  )
}

const styles = StyleSheet.create({
  section: { flex: 1 },
  chart: { flex: 1 },
  label: {
    borderRadius: 12,
    backgroundColor: color.grey['opacity-16'],
    boxShadow: [{ offsetX: 0, offsetY: 4, blurRadius: 8, color: color.black['opacity-16'] }],
  },
  labelText: { textAlign: 'center', paddingVertical: 6 },
})
