import type { Account } from '../accounts/demoAccounts'
import type { Exchange } from '../createExchange'
import type { ListedAsset } from '../market/assets'
import { ZERO } from '../trading/order'
import { least } from './positions'

const DECIMALS = 8

/** What the futures wallet holds of an asset. */
export function heldOf({ fundingOf, futuresOf }: Exchange, account: Account, { code }: ListedAsset) {
  return futuresOf(account)
    .earned(code)
    .add(fundingOf(account).futuresWallet().get(code) ?? 0)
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
