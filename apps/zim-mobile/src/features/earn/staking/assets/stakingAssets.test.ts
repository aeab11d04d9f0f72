import { expect, it } from 'vitest'
import type { YieldSource } from '@veltra/api/operations/earnRecords'
import { getStakingAssets, type StrategyAssetData } from './getStakingAssets'
import { createStakingSections } from './stakingSections'

const PRICES: Readonly<Record<string, number>> = { DOT: 2, ETH: 3000, XBT: 90_000, USDT: 1 }

const strategy = (asset: string, source: YieldSource = 'staking') =>
  ({ id: asset, asset, user_min_allocation: '10', yield_source: { type: source } }) as never

const NAMES: Readonly<Record<string, string>> = { XBT: 'Bitcoin', ETH: 'Ethereum', DOT: 'Polkadot' }

const list = (balances: Readonly<Record<string, string>>, held: Readonly<Record<string, number>> = {}) =>
  getStakingAssets({
    strategies: [
      strategy('DOT'),
      strategy('XBT'),
      strategy('ETH'),
      strategy('USDT', 'opt_in_rewards'),
      strategy('NEW'),
    ],
    balances: Object.fromEntries(
      Object.entries(balances).map(([asset, balance]) => [asset, { asset, balance, has_history: true }]),
    ),
    getAvailable: (asset, balance) => balance - (held[asset] ?? 0),
    getName: asset => NAMES[asset] ?? asset,
    getConvertedPriceToAppCurrency: asset => PRICES[asset] ?? null,
    getConvertedPriceToUsd: asset => PRICES[asset] ?? null,
  })

const write = (entries: readonly StrategyAssetData[]) =>
  entries.map(({ strategy: { asset }, balance, price }) => [asset, balance, price].join(' ').trim())

it('puts the most valuable first, and what the user has too little of last', () => {
  const { staked, offChain, other } = list({ DOT: '6', ETH: '0.5', USDT: '12.344', XBT: '0.0001' })
  expect(write(staked)).toEqual(['ETH 0.5 1500', 'DOT 6 12'])
  expect(write(offChain)).toEqual(['USDT 12.344 12.34'])
  expect(write(other)).toEqual(['XBT', 'NEW'])
})

it.each([
  ['what orders hold is not free to earn', { ETH: '0.5' }, { ETH: 0.5 }, 'ETH 0 0'],
  // The exchange refuses what is too little.
  ['nobody is turned away for want of a price', { NEW: '0.2' }, {}, 'NEW 0.2 0'],
])('%s', (_, balances, held, expected) => expect(write(list(balances, held).staked)).toEqual([expected]))

it('finds assets by the codes that users know, and by names with a slip of the finger', () => {
  const getSections = createStakingSections(list({ DOT: '6', XBT: '1' }))
  expect(getSections().map(({ type }) => type)).toEqual(['owned', 'other'])
  for (const text of ['btc', ' Bitcon ']) {
    expect(getSections(text)).toMatchObject([{ type: 'owned', data: [{ strategy: { asset: 'XBT' } }] }])
  }
  expect(getSections('nothing')).toEqual([])
})
