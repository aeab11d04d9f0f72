import { getCommonAssetName } from '@veltra/api/assetNames'
import { Pill } from '@veltra/design/pill'

interface HistoryFiltersAssetPillProps {
  asset: string
  onRemove: (asset: string) => void
}

/** An asset to which the history is limited. */
export const HistoryFiltersAssetPill = ({ asset, onRemove }: HistoryFiltersAssetPillProps) => (
  <Pill size="sm" text={getCommonAssetName(asset)} onRemove={() => onRemove(asset)} />
)
