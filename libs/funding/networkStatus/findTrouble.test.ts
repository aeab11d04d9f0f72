import { expect, it } from 'vitest'
import { findTrouble } from './findTrouble'

const COMPONENTS = [
  { name: 'Solana (SOL) on-chain staking', status: 'major_outage' },
  { name: 'Solana (SOL)', status: 'degraded_performance' },
  { name: 'Tether (USDT) - ERC-20', status: 'major_outage' },
  { name: 'Tether (USDT) - TRC-20', status: 'partial_outage' },
  { name: 'Tether (USDT) - Solana', status: 'operational' },
  { name: 'Ethereum (ETH) - Optimism', status: 'major_outage' },
]

it.each([
  ['SOL', 'Solana', 'degraded_performance'],
  ['USDT', undefined, undefined],
  ['USDT', 'Ethereum', 'major_outage'],
  ['USDT', 'Tron', 'partial_outage'],
  ['USDT', 'Solana', undefined],
  ['ETH', 'Ethereum', undefined],
  ['usdt', 'Tron', undefined],
  ['BTC', 'Bitcoin', undefined],
])('finds the trouble of %s over %s', (asset, network, status) => {
  expect(findTrouble(COMPONENTS, { asset, network })).toBe(status)
})
