import type { Account } from '../accounts/demoAccounts'
import type { Exchange } from '../createExchange'
import type { ListedAsset } from '../market/assets'
import { ZERO } from '../trading/order'
import { least } from './positions'

const DECIMALS = 8

/** How much of an asset the futures wallet holds that no position needs. */
export function movableOf(exchange: Exchange, account: Account, asset: ListedAsset) {
  const time = exchange.seconds()
  const { report, heldOf } = exchange.futuresOf(account)
  const free = least(
    heldOf(asset.code),
    report(time).available.divide(exchange.market.prices.usd(asset, time), DECIMALS),
  )
  return free.gt(0) ? free : ZERO
}
