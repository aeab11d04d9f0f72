import { getCommonAssetName } from '@veltra/api/assetNames'

type Blacklist = Readonly<Record<string, readonly string[]>>

/** The remote configuration names assets as people do ("BTC"), the exchange in its own way ("XBT"). */
export const getBlacklistOf = (blacklist: Blacklist, asset: string): readonly string[] => [
  ...(blacklist[asset] ?? []),
  ...(blacklist[getCommonAssetName(asset)] ?? []),
]

/** "AED, RUB" */
export const readAssetList = (text: string): readonly string[] => text.split(/[\s,;]+/).filter(Boolean)

interface Restrictions {
  /** Methods that aren't offered for any asset. */
  methods: readonly string[]
  /** Those that aren't for some. */
  methodsByAsset: Blacklist
  assets: readonly string[]
}

/** The methods of an asset that the app offers. */
export const keepOffered = <Method extends { name: string }>(
  methods: readonly Method[],
  asset: string,
  restrictions: Restrictions,
): readonly Method[] => {
  if (restrictions.assets.includes(asset)) return []
  const hidden = new Set([...restrictions.methods, ...getBlacklistOf(restrictions.methodsByAsset, asset)])
  return methods.filter(({ name }) => !hidden.has(name))
}
