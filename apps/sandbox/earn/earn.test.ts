// @vitest-environment node
import { afterAll, beforeAll, expect, it } from 'vitest'
import type { EarnAllocation } from '@veltra/api/operations/earnRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser } from '../testing/createUser'

let sandbox: Sandbox
let maya: Awaited<ReturnType<typeof createUser>>
let time = Date.UTC(2026, 4, 20, 9, 30)

beforeAll(async () => {
  sandbox = await createSandbox({ now: () => time })
  maya = await createUser(sandbox, 'maya')
})
afterAll(() => sandbox.close())

const ADA = 'ESADA-INSTANT'
const SOL = 'ESSOL-BONDED'

const move = (strategy: string, way: 'allocate' | 'deallocate', amount: string) =>
  maya.ask('POST', `/earn/strategies/${strategy}/${way}`, { amount }, 'earnings')

const findAllocation = async (strategy: string): Promise<EarnAllocation | undefined> => {
  const { items } = (await maya.get('/earn/allocations')).result
  return items.find(({ strategy_id }: EarnAllocation) => strategy_id === strategy)
}
const balanceOf = async (asset: string) => {
  const balances: { asset: string; balance: string }[] = (await maya.get('/account/balance')).result
  return new NumberValue(balances.find(it => it.asset === asset)?.balance ?? '0')
}
const turnOn = (days: number) =>
  fetch(`${sandbox.url}/sandbox/earn`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ days }),
  })

it('pays what it has promised, on its day, and to the last decimal into the balance', async () => {
  expect(await move(ADA, 'allocate', '365')).toMatchObject({ result: true })
  expect((await maya.get(`/earn/strategies/${ADA}/allocate`)).result).toEqual({ pending: true })
  time += 4000
  expect((await maya.get(`/earn/strategies/${ADA}/allocate`)).result).toEqual({ pending: false })

  const before = await balanceOf('ADA')
  const promised = (await findAllocation(ADA))!.payout!.estimated_reward!.native
  // A whole week at 1.5% a year, the least that was promised: what the app shows before anything is staked.
  expect(Number(promised)).toBeCloseTo((365 * 0.015) / 52, 7)
  await turnOn(6.9)
  expect(await balanceOf('ADA')).toEqual(before)
  await turnOn(0.2)
  const { total_rewarded } = (await findAllocation(ADA))!
  expect(total_rewarded.native).toBe(promised)
  expect((await balanceOf('ADA')).subtract(before).toString()).toBe(promised)
})

it('lets a stake bond before it earns, and unbond before it comes back', async () => {
  await move(SOL, 'allocate', '2')
  time += 4000
  expect((await findAllocation(SOL))?.amount_allocated.bonding?.native).toBe('2')
  expect((await move(SOL, 'deallocate', '1')).error).toContain('Insufficient funds')
  await turnOn(1)
  expect((await findAllocation(SOL))?.amount_allocated.bonding).toBeUndefined()

  const before = await balanceOf('SOL')
  expect(await move(SOL, 'deallocate', '2')).toMatchObject({ result: true })
  await turnOn(2.9)
  expect((await findAllocation(SOL))?.amount_allocated).toMatchObject({
    total: { native: '2' },
    unbonding: { native: '2' },
  })
  expect(await balanceOf('SOL')).toEqual(before)
  await turnOn(0.2)
  expect((await balanceOf('SOL')).subtract(before).toString()).toBe('2')
  expect(await findAllocation(SOL)).toBeUndefined()
})

it('gives up the reward of what leaves a flexible stake before its payday', async () => {
  await turnOn(3)
  const { accumulated_reward: held } = (await findAllocation(ADA))!.payout!
  await move(ADA, 'deallocate', '182.5')
  const { accumulated_reward: left } = (await findAllocation(ADA))!.payout!
  expect(Number(left.native)).toBeCloseTo(Number(held.native) / 2, 8)
})

it('pays what a balance earns by itself, for as long as it was there, and also after a pause', async () => {
  const change = async (...yield_source: string[]) => {
    await maya.ask('POST', '/earn/auto/set', { yield_source }, 'earnings')
    expect((await maya.get('/earn/auto/set')).result.pending).toBe(true)
    time += 4000
    expect((await maya.get('/earn/auto/set')).result).toEqual({ pending: false, yield_source })
  }
  const findDollars = () => findAllocation('ESUSD-FLEX')
  const earnedBy = (amount: NumberValue, days: number) => amount.toNumber() * 0.02 * (days / 364)
  await change('opt_in_rewards')
  const held = await balanceOf('USD')
  expect(await findDollars()).toMatchObject({
    auto_allocate_enabled: true,
    amount_allocated: { total: { native: String(held) } },
  })
  await turnOn(3.5)
  const sent = { asset: 'USD', amount: String(held.divide(2, 2)), from: 'spot', to: 'futures' }
  await maya.ask('POST', '/wallets/transfer', sent, 'transfers')
  const promised = (await findDollars())!.payout!.estimated_reward!.native
  expect(Number(promised)).toBeCloseTo(earnedBy(held, 3.5 + 3.5 / 2), 3)

  const before = await balanceOf('USD')
  await turnOn(3.6)
  expect((await balanceOf('USD')).subtract(before).toString()).toBe(promised)
  expect((await findDollars())!.total_rewarded.native).toBe(promised)

  await turnOn(3)
  await change()
  expect(await findDollars()).toMatchObject({
    auto_allocate_enabled: false,
    amount_allocated: { total: { native: '0' } },
    total_rewarded: { native: promised },
  })
  const paused = await balanceOf('USD')
  await turnOn(4)
  const last = (await balanceOf('USD')).subtract(paused)
  expect(last.toNumber()).toBeCloseTo(earnedBy(paused, 3.1), 3)
  await turnOn(14)
  expect((await balanceOf('USD')).subtract(paused)).toEqual(last)
  const entries: { amount: string }[] = (await maya.get('/ledgers?type=earn&limit=500')).result
  expect(entries.filter(({ amount }) => Number(amount) === 0)).toEqual([])
})
