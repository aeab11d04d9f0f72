import { expect, it } from 'vitest'
import type { CombinedBalance } from '../../balances/getCombinedBalances'
import { getAllocationItems, isSpecialItem } from './allocationItems'

const toBalance = (assetId: string, totalAssetBalance: number) =>
  ({ assetId, totalAssetBalance }) as CombinedBalance

const BALANCES = [toBalance('XBT', 300), toBalance('ETH', 200), toBalance('DOT', 100)]

it.each([
  ['above all that is worth less', { nftValue: 150 }, 'XBT ETH _custodialNFT_ DOT'],
  ['above its equal', { nftValue: 200 }, 'XBT _custodialNFT_ ETH DOT'],
  ['last, when all is worth more', { nftValue: 1 }, 'XBT ETH DOT _custodialNFT_'],
  [
    'below open positions, whatever these have lost',
    { nftValue: 999, totalPnlValue: -5, futuresPnl: 3 },
    '_marginUnrealizedPNL_ _futuresUnrealizedPNL_ _custodialNFT_ XBT ETH DOT',
  ],
  ['nowhere, when there are none', { futuresPnl: 0 }, 'XBT ETH DOT'],
])('lists collectibles %s', (_, values, expected) => {
  const items = getAllocationItems({
    balances: BALANCES,
    totalPnlValue: 0,
    nftValue: 0,
    quote: 'EUR',
    getPriceInUsd: () => 1,
    ...values,
  })
  expect(items.map(item => (isSpecialItem(item) ? item.itemType : item.assetId)).join(' ')).toBe(expected)
})
