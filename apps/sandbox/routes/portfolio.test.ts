// @vitest-environment node
import { afterAll, beforeAll, expect, it } from 'vitest'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser } from '../testing/createUser'
import { startTrading } from '../testing/startTrading'

let sandbox: Sandbox
let maya: Awaited<ReturnType<typeof createUser>>
const time = Date.UTC(2026, 4, 20, 9, 30)

beforeAll(async () => {
  sandbox = await createSandbox({ now: () => time })
  maya = await createUser(sandbox, 'maya')
})
afterAll(() => sandbox.close())

type Entry = { id: string; time: number; asset: string; amount: string; fee: string; balance: string }

it('pages through a ledger that adds up to what the account holds', async () => {
  const entries = new Map<string, Entry>()
  let end = ''
  // Odd pages, so that some end between the two entries of a trade.
  for (let size = 3; size === 3;) {
    const { result, total } = await maya.get(`/ledgers?type=all&limit=3${end}`)
    size = result.length
    for (const entry of result as Entry[]) entries.set(entry.id, entry)
    end = `&end=${result.at(-1)?.time}`
    expect(total).toBeGreaterThanOrEqual(entries.size)
  }
  const sums = new Map<string, NumberValue>()
  for (const { id, asset, amount, fee, balance } of Array.from(entries.values()).reverse()) {
    const sum = (sums.get(asset) ?? new NumberValue(0)).add(amount).subtract(fee)
    expect(sum.eq(balance), id).toBe(true)
    sums.set(asset, sum)
  }
  const balances: { asset: string; balance: string }[] = (await maya.get('/account/balance')).result
  for (const { asset, balance } of balances) expect(sums.get(asset)?.eq(balance), asset).toBe(true)
})

it('tells what the account was worth at the end of each day, and of each week in a long past', async () => {
  const datesOf = async (days: number, resolution: number) => {
    const start = time / 1000 - days * 86_400
    const query = `start_date=${start}&resolution=${resolution}&selected_asset_categories=spot`
    const { dates, historical_balances_per_asset_category: series } = (
      await maya.get(`/account/balance/history?${query}`)
    ).result
    expect(series[0].historical_balances).toHaveLength(dates.length)
    return dates.map((date: number) => new Date(date * 1000).toISOString().slice(0, 16))
  }
  expect(await datesOf(2, 1)).toEqual(['2026-05-19T00:00', '2026-05-20T00:00'])
  expect(await datesOf(15, 2)).toEqual(['2026-05-06T00:00', '2026-05-13T00:00', '2026-05-20T00:00'])
})

it('counts all that the account has in its summary', async () => {
  const { result } = await maya.get('/portfolio/summary')
  const { portfolio_value, ...parts } = result
  const sum = Object.values<string>(parts).reduce((total, part) => total.add(part), new NumberValue(0))
  expect(Number(portfolio_value)).toBeCloseTo(sum.toNumber(), 2)
  const { total_value, items } = (await maya.get('/nft/wallet?currency=USD')).result
  expect(Number(total_value.amount)).toBe(Number(parts.nft_value))
  expect(items).toHaveLength(3)
})

it('remembers what margin positions had gained, also those that are closed by now', async () => {
  const scene = await startTrading()
  const trade = (direction: string, volume: string, order_type = 'market') =>
    scene.place({ pair: 'XBTUSD', leverage: '5:1', direction, order_type, volume })
  await trade('buy', '0.03')
  scene.moveTo(60_000)
  await trade('sell', '0.01')
  await trade('buy', '0.01', 'settle-position')
  const untilMidnight = 14.5 * 3600
  scene.moveTo(45_000, untilMidnight - 7)
  const { margin_upnl } = (await scene.maya.get('/portfolio/summary')).result
  scene.wait(1)
  await trade('sell', '0.01')
  scene.wait(86_400)
  const query = 'selected_asset_categories=sm-unrealized-pnl'
  const [series] = (await scene.maya.get(`/account/balance/history?${query}`)).result
    .historical_balances_per_asset_category
  expect(Number(series.historical_balances.at(-2))).toBeCloseTo(Number(margin_upnl), 0)
  await scene.sandbox.close()
})
