import type { NumberValue } from '@veltra/framework/NumberValue'
import type { ListedAsset } from '../market/assets'
import type { Market } from '../market/createMarket'
import { convert } from '../trading/desk'
import { sumOf } from '../trading/positions'
import type { Account } from './demoAccounts'

type Collectible = { id: string; name: string; collection: string; dollars: number }

const HELD: Record<string, Collectible[]> = {
  maya: [
    { id: 'NFT-HL-0112', name: 'Harbour Lights #112', collection: 'Harbour Lights', dollars: 64 },
    { id: 'NFT-HL-0347', name: 'Harbour Lights #347', collection: 'Harbour Lights', dollars: 41.5 },
    { id: 'NFT-PG-0009', name: 'Paper Garden #9', collection: 'Paper Garden', dollars: 120 },
  ],
}

/** What the account holds, with its value in an asset. */
export function collectiblesOf({ username }: Account, market: Market, quote: ListedAsset, time: number) {
  const dollar = market.findAsset('USD')
  if (!dollar) throw new Error('The exchange has no US dollars')
  const items = (HELD[username] ?? []).map(({ dollars, ...item }) => ({
    ...item,
    value: convert(market, dollars, [dollar, quote], time),
  }))
  const total: NumberValue = sumOf(items, ({ value }) => value)
  return { items, total }
}
