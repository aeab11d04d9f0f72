import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Percentage } from '@veltra/design/icons/Percentage'
import { Transfer } from '@veltra/design/icons/Transfer'
import { ListItem } from '@veltra/design/list-item'

interface PortfolioHistoryFuturesIconProps {
  /** As the log names it: in either case, or the symbol of a contract. */
  asset: string
  /** Of the contract. */
  base?: string
  quote?: string
  info: string
  /** The entry is in units of the contract. */
  isInstrumentAsset: boolean
}

const ICONS: Readonly<Partial<Record<string, IconComponent>>> = {
  'cross-exchange transfer': Transfer,
  'funding rate change': Percentage,
}

export const PortfolioHistoryFuturesIcon = ({
  asset,
  base,
  quote,
  info,
  isInstrumentAsset,
}: PortfolioHistoryFuturesIconProps) => {
  const icon = ICONS[info]
  if (icon) return <ListItem.CircleIcon icon={icon} />
  if (isInstrumentAsset && base && quote) return <ListItem.ZimAssetPairIcon base={base} quote={quote} />
  return <ListItem.AssetIcon asset={getInverseCommonAssetName(asset.toUpperCase())} />
}
