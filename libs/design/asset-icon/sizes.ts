/** In points; the placeholders that show while an icon loads have the same sizes. */
export const ASSET_ICON_SIZE = { xxs: 12, xs: 14, sm: 20, md: 24, lg: 32, xl: 40, xxl: 64 }

export type AssetIconSize = keyof typeof ASSET_ICON_SIZE

export const PAIR_ICON_SIZE = { sm: 24, md: 28, lg: 36, xl: 44 }

export type PairIconSize = keyof typeof PAIR_ICON_SIZE
