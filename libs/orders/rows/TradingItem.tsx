/*
 * Draws the common row for orders, positions and trades: icon, summary and values side by side in
 * one touchable. It takes out the props for pressing, dimming and spacing and spreads the rest
 * onto TradingItemSummary and TradingItemValues, each of which picks what it needs. Both also get
 * a shared prefix for their test IDs. Formatting is left to the callers, apart from the numeric
 * percentage.
 */
import { memo, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { ZimAssetPairIcon } from '@veltra/design/asset-icon'
import { useSpacingStyle } from '@veltra/design/hooks'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import type { TextTone } from '@veltra/design/text/tones'
import { Touchable } from '@veltra/design/touchable'
import type { TradingBadge } from '../hooks/useTradingBadges'
import { DimView } from './DimView'
import { TradingItemSummary } from './TradingItemSummary'
import { TradingItemValues } from './TradingItemValues'

/** All texts are formatted. */
export interface TradingItemProps {
  /** Exchange codes. */
  base: string
  quote: string
  /** Follows the name of the base asset. */
  baseSuffix?: string
  side?: string
  sideText?: string
  size?: string
  /**
   * Names the quote asset after the size in place of the base asset; the number itself is not
   * converted.
   */
  isSizeInQuote?: boolean
  price?: string
  unit?: 'quoteCurrency' | 'percent'
  /** Short, before the price. */
  orderType?: string
  badges?: readonly TradingBadge[] | null
  /**
   * Already in per cent, so 12.5 stands for 12.5 %. Zero is shown; null and undefined are not.
   */
  percentage?: number | null
  /** In place of the percentage. */
  distance?: ReactNode
  /**
   * Adds a pie drawn from the percentage, or from 0 when there is none.
   */
  isShowingFill?: boolean
  /** Below the date. */
  percentageText?: string
  percentageTone?: TextTone
  value?: string
  valueTone?: TextTone
  date?: string
  isDimmed?: boolean
  /**
   * Dims the icon alone, while isDimmed also greys the summary texts.
   */
  dimmedIcon?: boolean
  iconLabel?: ReactNode
  marketDescription?: string
  onPress?: () => void
  onLongPress?: () => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  spacingProps?: SpacingProps
  testID?: string
}

/**
 * One shared object, so that rows without spacing do not hand a new one to the style hook on each
 * render.
 */
const NO_SPACING: SpacingProps = {}

/** An order, a position or a trade in a list. */
export const TradingItem = memo(
  ({
    isDimmed = false,
    dimmedIcon = false,
    onPress,
    onLongPress,
    disabled,
    style,
    spacingProps = NO_SPACING,
    testID,
    ...item
  }: TradingItemProps) => {
    const { base, quote } = item
    // Applied as padding on the touchable, so the space around the row reacts to presses as well.
    const { spacingStyle } = useSpacingStyle(spacingProps, undefined, 'padding')
    // Joins the common base name and the quote code; BTC and USD give BTCUSDicon for the icon.
    const idPrefix = getCommonAssetName(base) + quote
    return (
      <Touchable
        testID={testID}
        onPress={onPress}
        onLongPress={onLongPress}
        disabled={disabled}
        activeOpacity={0.6}
        style={spacingStyle}
      >
        <Layout horizontal justify="between" style={style}>
          <DimView isDimmed={isDimmed || dimmedIcon}>
            <ZimAssetPairIcon
              base={base}
              quote={quote}
              spacingVertical={2}
              testID={addTestID(`${idPrefix}icon`)}
            />
          </DimView>
          <View style={styles.summary}>
            <TradingItemSummary {...item} isDimmed={isDimmed} idPrefix={idPrefix} />
          </View>
          <View style={styles.values}>
            <TradingItemValues {...item} idPrefix={idPrefix} />
          </View>
        </Layout>
      </Touchable>
    )
  },
)

const styles = StyleSheet.create({
  summary: { flex: 1 },
  values: { maxWidth: '80%' },
})
