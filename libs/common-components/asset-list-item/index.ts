export { AssetListItem, type AssetListItemProps } from './AssetListItem'
export { BaseAllocationRow, type BaseAllocationRowProps } from './BaseAllocationRow'
export { ListFooterButton, type ListFooterButtonProps } from './ListFooterButton'
export { PriceContainer, type PriceContainerProps } from './PriceContainer'
