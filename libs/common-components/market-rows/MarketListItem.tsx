/*
 * Chooses the kind of row by whether an instrument is given. A future's row gets only the
 * instrument and finds base and quote itself, so those given along with it are dropped here.
 */
import { memo } from 'react'
import { FuturesListItem } from './FuturesListItem'
import type { MarketRowProps } from './market'
import { SpotMarginListItem } from './SpotMarginListItem'

/**
 * Callers give either an instrument or both base and quote.
 */
export type MarketListItemProps = MarketRowProps &
  (
    | { instrument: string; base?: string; quote?: string }
    | { instrument?: undefined; base: string; quote: string }
  )

/** A market with its live figures, which opens it. */
export const MarketListItem = memo(({ instrument, base, quote, ...props }: MarketListItemProps) =>
  instrument === undefined ? (
    <SpotMarginListItem {...props} base={base ?? ''} quote={quote ?? ''} />
  ) : (
    <FuturesListItem {...props} instrument={instrument} />
  ),
)
