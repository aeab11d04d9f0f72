import { memo, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import type { GestureResponderEvent } from 'react-native'
import { markNavigationTransitionStart } from '@veltra/app-shared/performance/navigationMarks'
import { useSpacingStyle } from '@veltra/design/hooks'
import { Touchable } from '@veltra/design/touchable'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { Market } from './market'
import { MarketItem, type MarketItemProps } from './MarketItem'
import { MarketSparkline } from './MarketSparkline'

interface BaseListItemProps extends Omit<MarketItemProps, 'children'> {
  trendline: readonly number[]
  disabled?: boolean
}

const useMarketPresses = (market: Market, period: TimePeriod) => {
  const { navigate } = useNavigation()
  /** A list may give the row to another market while a finger is on it. */
  const touched = useRef<Market>(undefined)
  const takeTouched = () => {
    const taken = touched.current ?? market
    // Screen readers press without a touch.
    touched.current = undefined
    return taken
  }
  return {
    onPressIn: () => {
      touched.current = market
    },
    onPress: (event: GestureResponderEvent) => {
      const { base, quote, instrument } = takeTouched()
      markNavigationTransitionStart('MarketDetails', event)
      navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote, instrument })
    },
    onLongPress: () => {
      const { base, quote, instrument } = takeTouched()
      if (instrument) navigate(Routes.FuturesMarketActionSheet, { instrument, base, quote })
      else navigate(Routes.AssetPairActionSheet, { assetPairId: base + quote, base, quote, period })
    },
  }
}

/** A row that opens its market, and when held what can be done with it. */
export const BaseListItem = memo(({ trendline, disabled = false, ...props }: BaseListItemProps) => {
  const { t } = useTranslation()
  const { spacingStyle, restProps } = useSpacingStyle(props, undefined, 'padding')
  const { base, quote, instrument, period, isLoadingSkeleton = false, hasPerformanceError } = restProps
  const presses = useMarketPresses({ base, quote, instrument }, period)
  return (
    <Touchable
      // A list would clip a focus ring around the row.
      style={[spacingStyle, { outlineOffset: -2 }]}
      activeOpacity={0.6}
      disabled={disabled || isLoadingSkeleton}
      // Its placeholders name nothing.
      accessibilityLabel={isLoadingSkeleton ? t('Shared.loading') : undefined}
      {...presses}
    >
      <MarketItem {...restProps}>
        <MarketSparkline
          // The line of another market or period must not fade over from this one's.
          key={`${instrument ?? base + quote} ${period}`}
          market={{ base, quote, instrument }}
          period={period}
          periodChange={restProps.periodChange}
          trendline={trendline}
          hasError={hasPerformanceError}
        />
      </MarketItem>
    </Touchable>
  )
})
