export { AssetColorsContext, AssetColorsProvider, useAssetColors, type AssetColors } from './AssetColors'
export { AssetIcon, type AssetIconProps } from './AssetIcon'
export { ASSET_ICON_SIZE, PAIR_ICON_SIZE, type AssetIconSize, type PairIconSize } from './sizes'
export { ZimAssetPairIcon } from './ZimAssetPairIcon'
