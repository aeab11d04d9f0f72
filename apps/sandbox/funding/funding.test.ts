// @vitest-environment node
import { afterAll, beforeAll, expect, it } from 'vitest'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createSandbox, type Sandbox } from '../createSandbox'
import { ASSETS } from '../market/assets'
import { createUser } from '../testing/createUser'
import { createAddress } from './addressForms'
import { createMethods } from './methods'

let sandbox: Sandbox
let maya: Awaited<ReturnType<typeof createUser>>
let time = Date.UTC(2026, 4, 20, 9, 30)

const pass = (seconds: number) => void (time += seconds * 1000)

beforeAll(async () => {
  sandbox = await createSandbox({ now: () => time })
  maya = await createUser(sandbox, 'maya')
})
afterAll(() => sandbox.close())

const ADDRESS = 'bc1qf00df00df00df00df00df00df00d'
const get = async (path: string) => (await maya.get(path)).result
const withdrawals = () => get('/withdrawals/statuses?asset=BTC')
const withdraw = (amount: string, more: object = {}) =>
  maya.ask('POST', '/withdrawals', { asset: 'BTC', name: 'Cold wallet', amount, ...more }, 'withdraw')
const answerMail = async () => (await fetch(sandbox.url + sandbox.mails.at(-1)!.path!)).text()
const save = (name: string, info: object, more: object = { asset: 'XBT', method: 'Bitcoin' }) =>
  maya.ask('POST', '/withdrawals/addresses', { ...more, name, info }, 'withdraw')

type Entry = { balance: string; amount: string; fee: string }

/** What the ledger says of an asset, newest first, and whether its lines add up to the balance. */
async function checkLedger(asset: string, user = maya): Promise<Entry[]> {
  const entries: Entry[] = (await user.get(`/ledgers?asset=${asset}`)).result
  const [latest, before] = entries
  const sum = new NumberValue(before!.balance).add(latest!.amount).subtract(latest!.fee)
  expect(sum.eq(latest!.balance)).toBe(true)
  const balances: { asset: string; balance: string }[] = (await user.get('/account/balance')).result
  const balance = balances.find(it => it.asset === asset)?.balance
  expect(new NumberValue(balance!).eq(latest!.balance)).toBe(true)
  return entries
}

const pay = (body: object) =>
  fetch(`${sandbox.url}/sandbox/deposits`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  })

it('lets a deposit count once the chain has confirmed it', async () => {
  expect((await pay({ user: 'maya', asset: 'XBT', amount: '-1' })).status).toBe(400)
  const { reference_id } = await (await pay({ user: 'maya', asset: 'XBT', amount: '0.12345678' })).json()
  const stateOf = async () =>
    (await get('/deposits/statuses?asset=BTC')).find(
      (it: Entry & { reference_id: string }) => it.reference_id === reference_id,
    )
  expect(await stateOf()).toMatchObject({ status: 'Pending', method: 'Bitcoin' })
  pass(10)
  expect(await stateOf()).toMatchObject({ status: 'Success', amount: '0.12345678' })
  expect((await checkLedger('XBT'))[0]).toMatchObject({ amount: '0.12345678' })
})

it('takes an address of coins once its owner has confirmed it', async () => {
  expect((await save('Cold wallet', { address: 'x' })).error).toBe('General:Invalid arguments:address')
  expect((await save('Cold wallet', { address: ADDRESS })).error).toBe('Funding:Verification needed')
  expect((await withdraw('0.001')).error).toBe('Funding:Verification needed')
  const find = async () => (await get('/withdrawals/addresses?asset=BTC'))[0]
  pass(3600)
  expect(await find()).toMatchObject({ id: 'Cold wallet', needs_verification: true })
  expect(await answerMail()).toContain('You have confirmed it.')
  expect(await find()).toMatchObject({ needs_verification: false })
  expect((await save('Cold wallet', { address: 'bc1qother0other0other0other' })).error).toBe(
    'Funding:Duplicate withdraw key',
  )
  expect((await save('Other', { address: ADDRESS })).error).toBe('General:Invalid arguments:address')

  const address = { address: `0x${'1f'.repeat(20)}` }
  for (const method of ['Ether (Hex)', 'Arbitrum One']) {
    const { error } = await save(`Mine on ${method}`, address, { asset: 'ETH', method })
    expect(error).toBe('Funding:Verification needed')
  }
})

it('gives each coin addresses of its own form, and takes no others', async () => {
  const coins = createMethods(ASSETS).filter(({ network }) => network && network.name !== 'Lightning')
  for (const { name, network } of coins) {
    const form = new RegExp(`^${network?.address}$`)
    expect(createAddress(network?.name), name).toMatch(form)
    for (const address of [ADDRESS, ADDRESS.toUpperCase()])
      expect(form.test(address), name).toBe(name === 'Bitcoin')
  }
})

it('checks a memo that is asked about as a tag', async () => {
  const info = { address: createAddress('Cosmos'), tag: 'm'.repeat(29) }
  const question = { asset: 'ATOM', method: 'Cosmos', info }
  const { result } = await maya.ask('POST', '/withdrawals/addresses/validate', question)
  expect(result).toEqual({ invalid: ['memo'] })
})

it('sends a withdrawal when the mail is answered, and books what leaves', async () => {
  const fee = (await get('/withdrawals/methods/BTC'))[0].fee
  await withdraw('0.002')
  expect(await withdrawals()).toMatchObject([{ amount: '0.002', fee, status: 'Initial' }])
  await answerMail()
  expect(await withdrawals()).toMatchObject([{ status: 'Pending' }])
  pass(10)
  expect(await withdrawals()).toMatchObject([{ status: 'Success' }])
  expect((await checkLedger('XBT'))[0]).toMatchObject({ amount: '-0.002', fee })
})

it.each([
  ['is cancelled', 'canceled'],
  ['doesn’t arrive', 'return'],
])('gives the money back when a withdrawal %s', async (_case, property) => {
  const [before] = await checkLedger('XBT')
  const { result } = await withdraw('0.001')
  if (property === 'canceled') await maya.ask('DELETE', `/withdrawals/${result.reference_id}`)
  await answerMail()
  sandbox.setFaults({ bounce: true })
  pass(30)
  expect((await withdrawals())[0]).toMatchObject({ status: 'Failure', status_properties: [property] })
  sandbox.setFaults({ bounce: false })
  expect((await checkLedger('XBT'))[0]?.balance).toBe(before?.balance)
  expect((await maya.ask('DELETE', `/withdrawals/${result.reference_id}`)).error).toBe(
    'Funding:Invalid transaction',
  )
})

it.each([
  ['900', {}, 'Funding:Insufficient funds'],
  ['0.0000001', {}, 'Funding:Limit amount too small'],
  ['0.001', { fee_token: `fee-100-${Math.floor(time / 1000) - 3600}` }, 'Funding:Funding method is stale'],
])('refuses %s with %o', async (amount, more, error) => {
  expect((await withdraw(amount, more)).error).toBe(error)
})

it('counts what was moved against the limits', async () => {
  const limitsOf = async (kind: string, asset: string) => get(`/${kind}/limits?asset=${asset}`)
  const before = await limitsOf('deposits', 'USD')
  await pay({ user: 'maya', asset: 'USD', amount: '1000.5' })
  const after = await limitsOf('deposits', 'USD')
  const used = new NumberValue(after.used.daily).subtract(before.used.daily)
  expect(String(used)).toBe('1000.5')
  expect(Number(after.remaining.daily)).toBeCloseTo(Number(before.remaining.daily) - 1000.5, 2)
  pass(90_000)
  const { daily, weekly } = (await limitsOf('deposits', 'USD')).used
  expect([Number(daily), weekly]).toEqual([0, after.used.weekly])

  const { limit, remaining } = await limitsOf('withdrawals', 'XBT')
  expect(limit.asset).toBe('XBT')
  expect(Number(limit.maximum)).toBeLessThanOrEqual(Number(remaining.daily))

  const remy = await createUser(sandbox, 'remy')
  const wish = { asset: 'CAD', method: 'Interac E-Transfer', amount: '2000' }
  const fetchMoney = () => remy.ask('POST', '/deposits/interac/request', wish, 'deposit')
  expect((await fetchMoney()).error).toBeUndefined()
  expect((await fetchMoney()).error).toBe('Funding:Limit amount too large')
})

it('pays in from a bank that the user has linked, and takes no more than allowed', async () => {
  const grace = await createUser(sandbox, 'grace')
  const deposit = (account_id: string, amount = '40') =>
    grace.ask('POST', '/deposits/plaid/request', { asset: 'USD', amount, account_id }, 'deposit')
  expect((await deposit('unknown')).error).toBe('Funding:Invalid transaction')
  const { result } = await grace.ask('POST', '/deposits/plaid/activate', { asset: 'USD' }, 'deposit')
  const [{ account_id }] = result.bank.accounts
  const most = async () => Number((await grace.get('/withdrawals/limits?asset=USD')).result.limit.maximum)
  const before = await most()
  expect((await deposit(account_id, '10001')).error).toBe('Funding:Limit amount too large')
  expect((await deposit(account_id)).status).toBe(200)
  const methods: { name: string; information: object[] }[] = (await grace.get('/deposits/methods?asset=USD'))
    .result
  expect(methods.find(({ name }) => name === 'Plaid US')?.information).toMatchObject([
    { plaid_banks_info: [result.bank], miscellaneous: { depositLimits: { rolling: { used: '40' } } } },
  ])
  pass(20)
  expect((await checkLedger('USD', grace))[0]).toMatchObject({ amount: '40' })
  // The bank may still want it back.
  expect(await most()).toBe(before)
  pass(7 * 86_400)
  expect(await most()).toBeCloseTo(before + 40, 2)
})

it('holds back what a bank may call back, also once it was exchanged', async () => {
  const grace = await createUser(sandbox, 'grace')
  const { result } = await grace.ask('POST', '/deposits/plaid/activate', { asset: 'USD' }, 'deposit')
  const { item_id, accounts } = result.bank
  const deposit = { asset: 'USD', amount: '1000', item_id, account_id: accounts[0].account_id }
  await grace.ask('POST', '/deposits/plaid/request', deposit, 'deposit')
  pass(20)
  const balances: { asset: string; balance: string }[] = (await grace.get('/account/balance')).result
  const volume = String(Number(balances.find(({ asset }) => asset === 'USD')?.balance) - 100)
  const buy = { pair: 'XBTUSD', direction: 'buy', order_type: 'market', volume, volume_in_quote: true }
  expect((await grace.ask('POST', '/orders', { ...buy, fee_in_quote: true }, 'trade')).error).toBeUndefined()
  const [{ balance }] = (await checkLedger('XBT', grace)) as [Entry]
  const { maximum } = (await grace.get('/withdrawals/limits?asset=XBT')).result.limit
  expect(Number(maximum) / Number(balance)).toBeLessThan(0.95)
})

it('gets money from a bank in Europe once the user has approved the payment there', async () => {
  const payment = { asset: 'EUR', method: 'Plaid EU', institution_id: 'ins_1' }
  const prepare = (amount: string) =>
    maya.ask('POST', '/deposits/plaid/request', { ...payment, amount }, 'deposit')
  expect((await prepare('100001')).error).toBe('Funding:Limit amount too large')
  const { link_token } = (await prepare('75')).result.deposit
  const listStatuses = () => get('/deposits/statuses?asset=EUR')
  const before = await listStatuses()
  for (const _press of [1, 2]) {
    await fetch(`${sandbox.url}/sandbox/payments/${link_token}`, { method: 'POST' })
  }
  expect(await listStatuses()).toEqual([expect.objectContaining({ amount: '75' }), ...before])
  pass(20)
  expect((await checkLedger('EUR'))[0]).toMatchObject({ amount: '75' })
})

it('tells the account at a bank once it is open', async () => {
  const method = { asset: 'GBP', method: 'Banking Circle (FPS)' }
  const find = () => get(`/deposits/addresses?${new URLSearchParams(method)}`)
  expect(await find()).toEqual([])
  await maya.ask('POST', '/deposits/activate', method, 'deposit')
  expect(await find()).toMatchObject([{ information: [{ bank: { sort: '04 00 04' } }] }])
})

it('chooses itself how money gets to a bank account, if it is asked to', async () => {
  const countMethods = async (query: string) => (await get(`/withdrawals/methods/EUR${query}`)).length
  expect(await countMethods('?withdrawal_orchestration=true')).toBe((await countMethods('')) + 1)
  const info = { name_on_account: 'Maya Lindner', iban: 'DE89370400440532013000', bic: 'COBADEFF' }
  expect((await save('Home', info, { withdrawal_orchestration: true })).status).toBe(200)
  expect(await get('/withdrawals/addresses?asset=EUR')).toEqual([])
  expect(await get('/withdrawals/addresses?asset=EUR&withdrawal_orchestration=true')).toMatchObject([
    { id: 'Home', methods: ['Bank account (IBAN)'], needs_verification: false },
  ])
  const body = { asset: 'EUR', name: 'Home', amount: '50', fee_included: true }
  await maya.ask('POST', '/withdrawals', body, 'withdraw')
  expect((await checkLedger('EUR'))[0]).toMatchObject({ amount: '-49', fee: '1' })
})

it('takes a Lightning invoice only for as much as it sends, and pays it only in time', async () => {
  const saveInvoice = (name: string, amount: string) => {
    const address = `lnbc${Buffer.from(`${amount} ${time / 1000}`).toString('hex')}`
    return save(name, { address }, { asset: 'XBT', method: 'Bitcoin Lightning' })
  }
  expect((await saveInvoice('Little', '0.000001')).error).toBe('Funding:Limit amount too small')
  expect((await saveInvoice('Invoice', '0.001')).error).toBeUndefined()
  pass(3600)
  expect((await withdraw('0.001', { name: 'Invoice' })).error).toBe('General:Bad request')
})
