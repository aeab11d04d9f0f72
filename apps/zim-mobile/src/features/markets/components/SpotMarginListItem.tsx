import { memo } from 'react'
import { useMarketAssetItem } from '../hooks/useMarketAssetItem'
import { BaseListItem } from './BaseListItem'
import type { Market } from './Market'

export const SpotMarginListItem = memo(({ base, quote }: Market) => (
  <BaseListItem base={base} quote={quote} {...useMarketAssetItem({ base, quote })} />
))
