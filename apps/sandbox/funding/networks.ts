import { patternOf } from './addressForms'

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

const NETWORKS: Omit<Network, 'address'>[] = [
  { name: 'Bitcoin', confirmations: 3, minutes: '~30' },
  { name: 'Lightning', confirmations: 0, minutes: '~1', maximum: '0.1' },
  { name: 'Ethereum', confirmations: 6, minutes: '~3' },
  { name: 'Arbitrum One', confirmations: 4, minutes: '~1' },
  { name: 'Tron', confirmations: 5, minutes: '~2' },
  { name: 'Solana', confirmations: 1, minutes: '~1' },
]

export const networkOf = (name: string): Network => ({
  ...(NETWORKS.find(network => network.name === name) ?? { name, confirmations: 4, minutes: '~10' }),
  address: patternOf(name),
})
