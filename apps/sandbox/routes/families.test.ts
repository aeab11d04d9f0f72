// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { afterAll, beforeAll, describe, expect, it } from 'vitest'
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

const bitcoin = { asset: 'XBT', method: 'Bitcoin' }
const alert = {
  condition: {
    type: 'comparison',
    predicate: 'gt',
    left: { type: 'trading_pair_price', pair_name: 'BTC/USD', is_futures: false },
    right: { type: 'threshold', value: '200000' },
  },
  handlers: [{ type: 'notification' }],
}

type Row = [
  method: string,
  path: string,
  body: object,
  csrf: string | undefined,
  read: string,
  shown: unknown,
]

const has = (part: object) => expect.arrayContaining([expect.objectContaining(part)])

describe('what is written can be read', () => {
  it.each<Row>([
    [
      'PUT',
      '/preferences',
      { 'global.language': 'fr' },
      undefined,
      '/preferences?keys=global.language',
      { 'global.language': 'fr' },
    ],
    [
      'PUT',
      '/account/settings',
      { lang_code: 'nl' },
      'settingsaccount',
      '/account/settings',
      expect.objectContaining({ lang_code: 'nl' }),
    ],
    [
      'PATCH',
      '/notifications/preferences',
      { channel: 'mobile', product: 'zim', scope: 'price-alerts', enabled: false },
      undefined,
      '/notifications/preferences',
      has({ scope: 'price-alerts', enabled: false }),
    ],
    [
      'POST',
      '/markets/triggers/alerts',
      alert,
      'triggers',
      '/markets/triggers/alerts',
      expect.objectContaining({ items: has({ condition: expect.anything() }) }),
    ],
    [
      'POST',
      '/deposits/addresses',
      bitcoin,
      'deposit',
      '/deposits/addresses?asset=XBT&method=Bitcoin',
      has({ address: expect.stringMatching(/^bc1q/) }),
    ],
    [
      'POST',
      '/wallets/transfer',
      { asset: 'USD', amount: '25', from: 'spot', to: 'futures' },
      'transfers',
      '/wallets/transfer/futures/statuses',
      has({ amount: '25', direction: 'SpotToFutures' }),
    ],
    [
      'POST',
      '/earn/strategies/ESDOT-BONDED/allocate',
      { amount: '10' },
      'earnings',
      '/earn/strategies/ESDOT-BONDED/allocate',
      { pending: true },
    ],
    [
      'POST',
      '/earn/auto/set',
      { yield_source: ['staking'] },
      'earnings',
      '/earn/auto/set',
      { pending: true, yield_source: [] },
    ],
    [
      'PUT',
      '/margin/flags',
      { margin_enabled: false, ref_currency: 'EUR' },
      undefined,
      '/margin/flags',
      expect.objectContaining({ margin_enabled: false, ref_currency: 'EUR' }),
    ],
    [
      'POST',
      '/documents',
      { type: 2, sub_type: 32 },
      'document_manager',
      '/documents',
      expect.objectContaining({
        documents_uploaded: has({ sub_type_code: 'BankStatement', status: 'REVIEW' }),
      }),
    ],
    [
      'POST',
      '/nft/auction/offer',
      { nft_id: '7', amount: '30', asset_name: 'USD' },
      'trade',
      '/nft/auction/offers/user?status=open',
      expect.objectContaining({ offers: has({ nft_id: '7' }) }),
    ],
  ])('%s %s', async (method, path, body, csrf, read, shown) => {
    expect(await maya.ask(method, path, body, csrf)).toMatchObject({ status: 200, error: undefined })
    expect((await maya.get(read)).result).toEqual(shown)
  })
})

it('serves every family of routes', () => {
  const read = (file: string) => readFileSync(new URL(file, import.meta.url), 'utf8')
  const families = readdirSync(new URL('.', import.meta.url)).filter(file =>
    /^export const \w+Routes = \[/m.test(read(file)),
  )
  const index = read('index.ts')
  expect(families.filter(file => !index.includes(`'./${file.replace('.ts', '')}'`))).toEqual([])
})

it('answers every read of the signed-in user with something', async () => {
  const paths = [
    '/account/profile /account/status /account/declaration /account/v2/balance /account/vendor/id /tiers /kyc/flows',
    '/account/balance/history?quote=USD&selected_account_pnl_types=spot /portfolio/summary /portfolio/detail',
    '/deposits/methods /deposits/limits?asset=XBT /deposits/statuses?asset=EUR /trades/volume?pair=XBTUSD',
    '/withdrawals/methods /withdrawals/methods/XBT /withdrawals/limits?asset=XBT /earn/strategies /earn/allocations',
    '/withdrawals/fee?asset=XBT&method_name=Bitcoin&amount=0.01 /wallets/transfer/futures/info /margin/currencies',
    '/margin/stats/trading?market=XBT/USD&transaction_type=buy&transaction_qty=0.1 /devices/approved /zendesk/jwt',
    '/futures/account /locale/v2/US /deposits/plaid/institution/logos /nft/wallet /nft/web3wallet /orders/closed /session/trade-websocket /markets/triggers/alerts/logs',
  ].flatMap(line => line.split(' '))
  const answers = await Promise.all(paths.map(async path => [path, (await maya.get(path)).status]))
  expect(answers.filter(([, status]) => status !== 200)).toEqual([])
})

it('tells what an asset was worth, up to what the account holds of it now', async () => {
  const asset = { name: 'ADA', category: 'spot' }
  const query = new URLSearchParams({ quote: 'ADA', selected_assets: JSON.stringify(asset) })
  const { result } = await maya.get(`/account/balance/history?${query}`)
  const [first, ...rest] = result.historical_balances_per_asset
  expect([first.asset, rest]).toEqual([asset, []])
  const balances = (await maya.get('/account/balance')).result
  const held = balances.find((it: { asset: string }) => it.asset === 'ADA').balance
  expect(Number(first.historical_balances.at(-1))).toBeCloseTo(Number(held), 3)
  expect(first.historical_balances[0]).toBeNull()
})
