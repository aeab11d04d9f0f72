import { getCommonAssetName } from '@veltra/api/assetNames'

/** The futures wallet names some assets by their common code, and others by that of the exchange. */
export const getFuturesQuantity = (quantities: Readonly<Record<string, number>>, asset: string) =>
  quantities[asset] ?? quantities[getCommonAssetName(asset)] ?? 0
