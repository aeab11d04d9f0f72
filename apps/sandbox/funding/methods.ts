import type { ListedAsset } from '../market/assets'

/** A way in which an asset comes to the exchange and leaves it. Amounts are decimal texts. */
export type Method = {
  id: string
  name: string
  asset: ListedAsset
  /** The chain on which a coin travels. */
  network?: string
  minimum: string
  /** Of a withdrawal. */
  fee: string
  weight: number
}

/** Networks on which a coin travels, where that isn't a chain of its own. */
const NETWORKS: Record<string, string[]> = {
  USDT: ['Ethereum', 'Tron', 'Solana'],
  USDC: ['Ethereum', 'Solana', 'Arbitrum One'],
  DAI: ['Ethereum'],
  XBT: ['Bitcoin', 'Lightning'],
}

/** The ways of each currency; some have an id that apps know them by. */
const BANKS: Record<string, [name: string, id?: string][]> = {
  EUR: [['SEPA'], ['Plaid EU']],
  GBP: [['Faster Payments']],
  USD: [['Wire transfer'], ['Plaid US', '30'], ['PayPal']],
  CAD: [['Interac', '23'], ['EFT']],
}

const NAMES: Record<string, string> = { 'XBT Bitcoin': 'Bitcoin', 'XBT Lightning': 'Bitcoin Lightning' }

/** The asset's share of some US dollars, with one digit that isn't zero. */
const worth = (dollars: number, { usd }: ListedAsset) => {
  const amount = Number((dollars / usd).toPrecision(1))
  return amount.toFixed(Math.max(0, -Math.floor(Math.log10(amount))))
}

function namesOf(asset: ListedAsset): { name: string; network?: string; id?: string }[] {
  if (asset.isFiat) {
    return (BANKS[asset.code] ?? [['Bank transfer']]).map(([name, id]) => ({ name, id }))
  }
  const networks = NETWORKS[asset.code] ?? [asset.name]
  return networks.map(network => ({
    network,
    name:
      NAMES[`${asset.code} ${network}`] ?? (networks.length > 1 ? `${asset.name} (${network})` : asset.name),
  }))
}

export const createMethods = (assets: ListedAsset[]): Method[] =>
  assets.flatMap((asset, index) =>
    namesOf(asset).map(({ id, ...names }, variant, all) => ({
      id: id ?? String(100 + index * 10 + variant),
      ...names,
      asset,
      minimum: worth(asset.isFiat ? 10 : 2, asset),
      fee: worth(asset.isFiat ? 1 : 0.5, asset),
      weight: all.length - variant,
    })),
  )
