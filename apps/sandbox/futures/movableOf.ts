import { NumberValue } from '@veltra/framework/NumberValue'
import type { Account } from '../accounts/demoAccounts'
import type { Exchange } from '../createExchange'
import type { ListedAsset } from '../market/assets'
import { ZERO } from '../trading/order'
import { least } from './positions'

const DECIMALS = 8

/** What the futures wallet holds of an asset. Profits and fees are settled in US dollars. */
export function heldOf({ fundingOf, futuresOf }: Exchange, account: Account, { code }: ListedAsset) {
  const moved = new NumberValue(fundingOf(account).futuresWallet().get(code) ?? 0)
  return code === 'USD' ? moved.add(futuresOf(account).earned()) : moved
}

/** How much of it no position needs. */
export function movableOf(exchange: Exchange, account: Account, asset: ListedAsset) {
  const time = exchange.seconds()
  const { available } = exchange.futuresOf(account).report(time)
  const free = least(
    heldOf(exchange, account, asset),
    available.divide(exchange.market.prices.usd(asset, time), DECIMALS),
  )
  return free.gt(0) ? free : ZERO
}
