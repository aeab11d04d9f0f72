import { expect, it } from 'vitest'
import { findTrouble } from './findTrouble'

const COMPONENTS = [
  { name: 'Solana (SOL) on-chain staking', status: 'major_outage' },
  { name: 'Solana (SOL)', status: 'degraded_performance' },
  { name: 'Tether (USDT) - ERC-20', status: 'major_outage' },
  { name: 'Tether (USDT) - TRC-20', status: 'partial_outage' },
  { name: 'Tether (USDT) - Solana', status: 'operational' },
  { name: 'Ethereum (ETH) - Optimism', status: 'major_outage' },
  { name: 'Avalanche (AVAX) - C-Chain', status: 'major_outage' },
]

it.each<[asset: string, network?: string, status?: string, isOnlyNetwork?: boolean]>([
  ['SOL', 'Solana', 'degraded_performance'],
  ['USDT', undefined, undefined],
  ['USDT', 'Ethereum', 'major_outage'],
  ['USDT', 'Tron', 'partial_outage'],
  ['USDT', 'Solana', undefined],
  ['ETH', 'Ethereum', undefined],
  ['usdt', 'Tron', undefined],
  ['BTC', 'Bitcoin', undefined],
  ['AVAX', 'Avalanche', undefined],
  ['AVAX', 'Avalanche', 'major_outage', true],
])('finds the trouble of %s over %s', (asset, network, status, isOnlyNetwork) => {
  expect(findTrouble(COMPONENTS, { asset, network, isOnlyNetwork })).toBe(status)
})
