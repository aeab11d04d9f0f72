import { memo, type ReactNode } from 'react'
import { ListItem } from '@veltra/design/list-item'

export type AssetListItemProps = {
  /** The exchange's code. */
  asset: string
  assetName: string
  onSelectAsset: (asset: string) => void
  /** Stands at the end of the row. */
  right?: ReactNode
}

/** An asset to choose from a list. */
export const AssetListItem = memo(({ asset, assetName, onSelectAsset, right }: AssetListItemProps) => (
  <ListItem icon={<ListItem.AssetIcon asset={asset} />} onPress={() => onSelectAsset(asset)}>
    <ListItem.Left>
      <ListItem.LeftPrimaryLabel>{assetName}</ListItem.LeftPrimaryLabel>
    </ListItem.Left>
    {right && <ListItem.Right>{right}</ListItem.Right>}
  </ListItem>
))
