/*
 * Makes the row of a future from its instrument symbol: looks the future up in the store, takes
 * base and quote from its pair, and hands BaseListItem its description, leverage and sparkline
 * points. Until the future is known the row is a skeleton, though the hooks below run already.
 */
import { memo } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { BaseListItem } from './BaseListItem'
import type { MarketRowProps } from './market'
import { useLiveRow } from './useLiveRow'
import { useSparkline } from './useSparkline'

type FuturesListItemProps = MarketRowProps & { instrument: string }

/** What futures trade is told in US dollars. */
const VOLUME_CURRENCY = 'USD'

export const FuturesListItem = memo(
  ({ handlePolling, isLoadingSkeleton = false, ...props }: FuturesListItemProps) => {
    const { instrument, period } = props
    const future = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
    // A pair of 'ETH/USD' gives base 'ETH' and quote 'USD'; while the future is unknown both are
    // empty.
    const [base = '', quote = ''] = future?.pair.split('/') ?? []
    useLiveRow({ base, quote, instrument }, VOLUME_CURRENCY)
    const { trendline, hasPerformanceError } = useSparkline({
      futuresSymbol: instrument,
      period,
      handlePolling,
    })
    return (
      <BaseListItem
        {...props}
        base={base}
        quote={quote}
        marketDescription={future?.marketDescription}
        leverage={future?.maxLeverage}
        trendline={trendline}
        hasPerformanceError={hasPerformanceError}
        isLoadingSkeleton={isLoadingSkeleton || !future}
      />
    )
  },
)
