/*
 * Lays out one market row: icon, then the name with a line below it, then the children it is
 * given, then price and change. The cells get base, quote and instrument and find their own
 * figures, so live prices don't pass through this component. While loading it gives way to the
 * skeleton, which takes the same spacing.
 */
import { memo, type ReactNode } from 'react'
import { View } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { ZimAssetPairIcon } from '@veltra/design/asset-icon'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { AssetPairLabel } from './AssetPairLabel'
import { AssetPairPrice } from './cells/AssetPairPrice'
import { MarketValue } from './cells/MarketValue'
import { PercentChange } from './cells/PercentChange'
import type { Market, MarketSortBy } from './market'
import { MarketItemSkeleton } from './MarketItemSkeleton'
import { marketItemStyles as styles } from './marketItemStyles'

export interface MarketItemProps extends Market, SpacingProps {
  /** Of a future; it stands in place of the quote. */
  marketDescription?: string
  /**
   * Null, undefined and 0 show no badge.
   */
  leverage?: number | null
  period: TimePeriod
  /**
   * Without it the line below the name tells the live volume.
   */
  sortBy?: MarketSortBy
  /** In percent over the period, for a pair whose period is not the last 24 hours. */
  periodChange?: number | null
  /** The figures of the period could not be had. */
  hasPerformanceError?: boolean
  /**
   * Puts placeholders in place of all else, the icon's too, whatever showIcon says.
   */
  isLoadingSkeleton?: boolean
  showIcon?: boolean
  /** Stands in the middle. */
  children?: ReactNode
}

const MARKET_ITEM = 'Market List Item'

/** The content of a row. Its figures move by themselves while the market's ticker is subscribed. */
export const MarketItem = memo(
  ({
    base,
    quote,
    instrument,
    marketDescription,
    leverage,
    period,
    sortBy,
    periodChange,
    hasPerformanceError,
    isLoadingSkeleton = false,
    showIcon = true,
    children,
    ...spacing
  }: MarketItemProps) => {
    // Stands before the early return, as hooks must run in the same order on each render.
    const { spacingStyle } = useSpacingStyle(spacing)
    if (isLoadingSkeleton) return <MarketItemSkeleton {...spacing} />
    const market = { base, quote, instrument }
    // A pair has no description. The undefined is filtered out before the names are joined, or the
    // label for screen readers would end in a space.
    const names = [getCommonAssetName(base), getCommonAssetName(quote), marketDescription]
    // The middle column is left out only when children is undefined; null keeps it, empty.
    return (
      <View style={[styles.container, spacingStyle]}>
        {showIcon && <ZimAssetPairIcon base={base} quote={quote} />}
        <View style={[styles.body, showIcon && styles.besideIcon]}>
          <View style={styles.label} accessibilityLabel={[MARKET_ITEM, ...names.filter(Boolean)].join(' ')}>
            <AssetPairLabel
              base={base}
              quote={quote}
              marketDescription={marketDescription}
              leverage={leverage}
            />
            <MarketValue {...market} period={period} sortBy={sortBy} />
            <View style={styles.labelWidth} />
          </View>
          {children !== undefined && (
            <View style={styles.sparkline}>
              <View style={styles.sparklineStart} />
              <View style={styles.sparklineWidth}>{children}</View>
            </View>
          )}
          <View style={styles.price}>
            <AssetPairPrice {...market} />
            <PercentChange
              {...market}
              period={period}
              periodChange={periodChange}
              hasPerformanceError={hasPerformanceError}
            />
          </View>
        </View>
      </View>
    )
  },
)
