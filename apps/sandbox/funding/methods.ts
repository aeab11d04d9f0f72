import type { FieldRule } from '@veltra/api/operations/fundingRecords'
import type { ListedAsset } from '../market/assets'
import { BANKS, type Bank } from './banks'
import { networkOf, type Network } from './networks'

/** A way in which an asset comes to the exchange and leaves it. Amounts are decimal texts. */
export type Method = {
  id: string
  name: string
  asset: ListedAsset
  weight: number
  network?: Network
  /** A token on somebody else's chain. */
  isToken: boolean
  bank?: Bank
  deposits?: { minimum: string; maximum?: string; percentage?: string }
  withdrawals?: {
    minimum: string
    maximum?: string
    fee: string
    percentage?: string
    /** The percentage never comes to more. */
    most?: string
    fields: Record<string, FieldRule>
  }
}

type Way = { id?: string; name: string; network: string }

/** Where an asset travels otherwise than by its own name on its own chain. */
const WAYS: Record<string, Way[]> = {
  XBT: [
    { name: 'Bitcoin', network: 'Bitcoin' },
    { name: 'Bitcoin Lightning', network: 'Lightning' },
  ],
  ETH: [
    { name: 'Ether (Hex)', network: 'Ethereum' },
    { name: 'Arbitrum One', network: 'Arbitrum One' },
  ],
  USDT: ['Ethereum', 'Tron', 'Solana'].map(network => ({ name: `Tether USD (${network})`, network })),
  USDC: ['Ethereum', 'Solana', 'Arbitrum One'].map(network => ({ name: `USD Coin (${network})`, network })),
  DAI: [{ name: 'Dai', network: 'Ethereum' }],
  XLM: [
    { name: 'Stellar XLM', network: 'Stellar' },
    { name: 'Stellar XLM (muxed)', network: 'Stellar' },
  ],
  // Apps take the first alone.
  ZEC: [
    { id: '1', name: 'Zcash (Transparent)', network: 'Zcash' },
    { id: '2', name: 'Zcash (Shielded)', network: 'Zcash' },
  ],
}

/** What coins need besides an address, so that the money finds its owner. */
export const MEMO_COINS: Record<string, 'tag' | 'memo' | undefined> = {
  XRP: 'tag',
  XLM: 'memo',
  ATOM: 'memo',
}

/** The asset's share of some US dollars, with one digit that isn't zero. */
const worth = (dollars: number, { usd }: ListedAsset) => {
  const amount = Number((dollars / usd).toPrecision(1))
  return amount.toFixed(Math.max(0, -Math.floor(Math.log10(amount))))
}

const createCoinFields = (asset: ListedAsset, { address }: Network): Record<string, FieldRule> => {
  const extra = MEMO_COINS[asset.code]
  const rule = { type: 'string-regex', regex: `^${address}$`, min_length: 10, max_length: 2000 }
  if (!extra) return { address: rule }
  const form = extra === 'tag' ? { type: 'digits' } : { type: 'string' }
  return { address: rule, [extra]: { ...form, max_length: 28, optional: true } }
}

const toCoinMethod = (asset: ListedAsset, { id, name, network: networkName }: Way) => {
  const network = networkOf(networkName)
  return {
    id,
    name,
    network,
    isToken:
      !['ETH', 'SOL', 'TRX'].includes(asset.code) && ['Ethereum', 'Solana', 'Tron'].includes(networkName),
    deposits: { minimum: worth(2, asset), maximum: network.maximum },
    withdrawals: {
      minimum: worth(2, asset),
      fee: worth(0.5, asset),
      fields: createCoinFields(asset, network),
    },
  }
}

const toBankMethod = (bank: Bank) => ({
  id: bank.id,
  name: bank.name,
  isToken: false,
  bank,
  deposits: bank.deposits,
  withdrawals: bank.withdrawals,
})

const waysOf = (asset: ListedAsset) =>
  asset.isFiat
    ? (BANKS[asset.code] ?? []).map(toBankMethod)
    : (WAYS[asset.code] ?? [{ name: asset.name, network: asset.name }]).map(way => toCoinMethod(asset, way))

export const createMethods = (assets: ListedAsset[]): Method[] =>
  assets.flatMap((asset, index) =>
    waysOf(asset).map(({ id, ...way }, variant, all) => ({
      ...way,
      id: id ?? String(100 + index * 10 + variant),
      asset,
      weight: all.length - variant,
    })),
  )
