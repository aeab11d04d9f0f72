/*
 * Joins a pair's row props with what useMarketAssetItem gives for the same pair and period. The
 * hook's are spread last and win where both name a prop.
 */
import { memo } from 'react'
import { BaseListItem } from './BaseListItem'
import type { MarketRowProps } from './market'
import { useMarketAssetItem } from './useMarketAssetItem'

type SpotMarginListItemProps = MarketRowProps & { base: string; quote: string }

export const SpotMarginListItem = memo(({ handlePolling, ...props }: SpotMarginListItemProps) => {
  const { base, quote, period } = props
  return <BaseListItem {...props} {...useMarketAssetItem({ base, quote, period, handlePolling })} />
})
