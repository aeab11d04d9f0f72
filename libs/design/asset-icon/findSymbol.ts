import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { networkSymbol } from './networks'
import { SYMBOLS } from './symbols'

/** Assets that show the symbol of another one. */
const ALIASES: Record<string, string> = { eth2: 'eth', matic: 'pol', vfee: 'fee' }

/** The path of an image named "sym_btc" or "network_bitcoin", if there is one. */
export const findSymbol = (assetName: string): string | undefined => {
  const [, kind, name = ''] = /^(sym|network)_(.*)$/.exec(assetName) ?? []
  const symbol =
    kind === 'network' ? networkSymbol(name) : getInverseCommonAssetName(name.toUpperCase()).toLowerCase()
  return symbol === undefined ? undefined : SYMBOLS[ALIASES[symbol] ?? symbol]
}
