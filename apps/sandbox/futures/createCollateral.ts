import type { NumberValue } from '@veltra/framework/NumberValue'
import { commonCode } from '../market/assets'
import type { Market } from '../market/createMarket'
import { ZERO } from '../trading/order'
import type { createFuturesBooks } from './createFuturesBooks'
import { least, negate } from './positions'

const DECIMALS = 8
const SMALLEST = 10 ** -DECIMALS

/** What secures an account's positions: dollars, and other assets that stand in for them. */
export function createCollateral(
  market: Market,
  { earned, earn }: Pick<ReturnType<typeof createFuturesBooks>, 'earned' | 'earn'>,
  /** Amounts by asset, without what trading has brought. */
  wallet: () => ReadonlyMap<string, string>,
) {
  const heldOf = (code: string) => earned(code).add(wallet().get(code) ?? 0)
  const listHeld = () =>
    market.assets
      .filter(({ code }) => code === 'USD' || wallet().has(code) || !earned(code).isZero())
      .map(asset => ({ asset, held: heldOf(asset.code) }))

  return {
    heldOf,
    listHeld,
    /** In dollars. */
    worth: (time: number) =>
      listHeld().reduce(
        (sum, { asset, held }) => sum.add(held.multiply(market.prices.usd(asset, time))),
        ZERO,
      ),
    /** Buys an asset for what a trade has brought. */
    buy(name: string, dollars: NumberValue, time: number): void {
      const asset = market.assets.find(({ code }) => commonCode(code) === name)
      if (!asset || asset.code === 'USD' || dollars.lte(0)) return
      earn(negate(dollars), { time, info: 'conversion' })
      const bought = dollars.divide(market.prices.usd(asset, time), DECIMALS)
      earn(bought, { time, info: 'conversion' }, asset.code)
    },
    /** Sells of the other assets what the dollars lack after a loss. */
    payDebt(time: number): void {
      for (const { asset, held } of listHeld()) {
        const debt = negate(heldOf('USD'))
        if (debt.lte(0)) return
        if (asset.code === 'USD' || held.lte(0)) continue
        const price = market.prices.usd(asset, time)
        const sold = least(held, debt.divide(price, DECIMALS).add(SMALLEST))
        earn(negate(sold), { time, info: 'conversion' }, asset.code)
        earn(least(debt, sold.multiply(price)), { time, info: 'conversion' })
      }
    },
  }
}
