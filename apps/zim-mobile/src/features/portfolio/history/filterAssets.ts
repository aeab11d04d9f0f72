export interface AssetEntry {
  asset: string
  commonName: string
  name: string
}

/** The assets that a search for the text finds, by either code or by any part of their name. */
export const filterAssets = (entries: readonly AssetEntry[], text: string) => {
  const search = text.trim().toUpperCase()
  return entries.filter(
    ({ asset, commonName, name }) =>
      asset.startsWith(search) || commonName.startsWith(search) || name.toUpperCase().includes(search),
  )
}
