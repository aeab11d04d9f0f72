/** A chain on which coins travel. */
export type Network = {
  name: string
  /** After so many a deposit counts. */
  confirmations: number
  /** What users are told; the sandbox itself is faster. */
  minutes: string
  /** What its addresses look like. */
  address: string
  /** The most that comes over it at once. */
  maximum?: string
}

const HEX = '0x[0-9a-fA-F]{40}'
const BASE58 = '[1-9A-HJ-NP-Za-km-z]'

const NETWORKS: Network[] = [
  {
    name: 'Bitcoin',
    confirmations: 3,
    minutes: '~30',
    address: '(bc1[0-9a-z]{20,80}|[13][0-9A-Za-z]{25,40})',
  },
  { name: 'Lightning', confirmations: 0, minutes: '~1', address: 'lnbc[0-9a-f]+', maximum: '0.1' },
  { name: 'Ethereum', confirmations: 6, minutes: '~3', address: HEX },
  { name: 'Arbitrum One', confirmations: 4, minutes: '~1', address: HEX },
  { name: 'Tron', confirmations: 5, minutes: '~2', address: `T${BASE58}{33}` },
  { name: 'Solana', confirmations: 1, minutes: '~1', address: `${BASE58}{32,44}` },
]

/** Coins with a chain of their own take addresses of any form. */
export const networkOf = (name: string): Network =>
  NETWORKS.find(network => network.name === name) ?? {
    name,
    confirmations: 4,
    minutes: '~10',
    address: '[\\w:.-]{10,120}',
  }
