import { expect, it } from 'vitest'
import { findTrouble } from './findTrouble'

const COMPONENTS = [
  { name: 'Solana (SOL) on-chain staking', status: 'major_outage' },
  { name: 'Solana (SOL)', status: 'operational' },
  { name: 'Tether (USDT) - ERC-20', status: 'operational' },
  { name: 'Tether (USDT) - TRC-20', status: 'partial_outage' },
]

it.each([
  ['SOL', undefined, undefined],
  ['USDT', undefined, undefined],
  ['USDT', 'TRC20', 'partial_outage'],
  ['usdt', 'TRC20', undefined],
  ['BTC', undefined, undefined],
])('finds the trouble of %s over %s', (asset, name, status) => {
  expect(findTrouble(COMPONENTS, { asset, name })).toBe(status)
})
