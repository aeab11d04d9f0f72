import type { Asset } from '@veltra/api/operations/marketRecords'

/** For assets that come without a colour: legible on both themes. */
const FALLBACK_COLORS = [
  '#5841D8',
  '#0E8A6D',
  '#C2410C',
  '#1D6FD1',
  '#B4236C',
  '#7A6A00',
  '#4D5C73',
  '#8B3FD9',
]

const colorOf = (assetId: string) => {
  const sum = [...assetId].reduce((total, letter) => total * 31 + letter.charCodeAt(0), 7)
  return FALLBACK_COLORS[sum % FALLBACK_COLORS.length]
}

/** Sees to it that every asset has a colour, the same one each time. */
export const updateAssetsColorCode = (assets: readonly Asset[]): Asset[] =>
  assets.map(asset => ({
    ...asset,
    metadata: { ...asset.metadata, color_code: asset.metadata?.color_code || colorOf(asset.asset) },
  }))
