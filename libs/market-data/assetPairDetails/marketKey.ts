/** The key of a market's own settings. A pair and a future of the same assets have different ones. */
export const convertAssetPairIdToInstrument = (assetPairId: string, isFutures: boolean) =>
  isFutures ? `futures:${assetPairId}` : assetPairId
