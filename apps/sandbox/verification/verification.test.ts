// @vitest-environment node
import { afterEach, beforeEach, expect, it } from 'vitest'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser, send, work } from '../testing/createUser'

let sandbox: Sandbox
let time = Date.UTC(2026, 4, 20, 9, 30)

beforeEach(async () => {
  sandbox = await createSandbox({ now: () => time })
})
afterEach(() => sandbox.close())

const pass = (seconds: number) => {
  time += seconds * 1000
}

const PASSWORD = 'green-window-8!'
const open = async (body: object) =>
  send(sandbox, '/account', {
    method: 'POST',
    headers: await work(sandbox),
    body: { email: 'olga@example.com', password: PASSWORD, country: 'DE', ...body },
  })
const activate = async (code: unknown) =>
  send(sandbox, '/account', { method: 'PUT', headers: await work(sandbox), body: { code } })

/** Who has an e-mail address and a password, and nothing else. */
const register = async (country = 'DE') => {
  await open({ country })
  await activate(sandbox.mails.at(-1)?.code)
  return createUser(sandbox, 'olga@example.com')
}
type User = Awaited<ReturnType<typeof register>>

const PERSON = { first_name: 'Olga', last_name: 'Brandt', dob: '1991-04-02', address1: 'Elm 1' }
const introduce = (user: User, answers: object = {}) =>
  user.ask('PUT', '/account/profile', { ...PERSON, ...answers }, 'settingsaccount')
const bucketOf = async (user: User) => (await user.get('/account/profile')).result.tier_bucket

it.each([
  [{ password: 'greenwindowabc' }, 'API:InvalidParameter:password'],
  [{ password: 'my-password-123' }, 'API:InvalidParameter:password'],
  [{ password: 'olga-window-8!' }, 'API:InvalidParameter:password'],
  [{ email: 'olga' }, 'API:InvalidParameter:email'],
  [{ email: 'maya@example.com' }, 'Auth:Email not available'],
])('opens no account with %j', async (body, error) => {
  expect((await open(body)).error).toBe(error)
  expect(sandbox.mails).toEqual([])
})

it('keeps an address for two hours, unless its code is given, by hand or by the link', async () => {
  await open({})
  expect(sandbox.mails.at(-1)).toMatchObject({
    to: 'olga@example.com',
    code: expect.stringMatching(/^\d{6}$/),
  })
  pass(7199)
  expect((await open({})).error).toBe('Auth:Email not available')
  pass(1)
  const [late] = sandbox.mails
  expect((await open({})).status).toBe(200)
  expect((await activate(late?.code)).error).toBe('Auth:Confirmation code invalid')
  const key = sandbox.mails.at(-1)?.path?.split('=')[1]
  expect((await activate(key)).headers.get('x-internal-auth')).toBeTruthy()
  expect((await activate(sandbox.mails.at(-1)?.code)).error).toBe('Auth:Confirmation code invalid')
})

it.each([
  ['by documents', 'DE', {}, 'incomplete'],
  ['quickly', 'US', { funding: 'fiat', partial_govtid: '1234' }, 'express'],
  ['quickly, in vain', 'US', { funding: 'fiat', partial_govtid: '0000' }, 'express_failed'],
])(
  'begins to verify a user %s some seconds after they have said who they are',
  async (_, country, answers, end) => {
    const user = await register(country)
    expect((await user.get('/account/profile')).result).toMatchObject({ tier: 0, tier_verifiable: false })
    await introduce(user, answers)
    expect(await bucketOf(user)).toBe('none')
    pass(10)
    expect(await bucketOf(user)).toBe(end)
  },
)

it('verifies a user once all documents are accepted, and shows no number that was told', async () => {
  const user = await register('US')
  await introduce(user, { ssn: '123-45-6789', province: 5 })
  pass(10)
  const profile = (await user.get('/account/profile')).result
  expect(profile).toMatchObject({ province: { id: 5, name: 'California' } })
  expect(JSON.stringify(profile)).not.toContain('123-45')

  const upload = (type: number, sub_type: number) =>
    user.ask('POST', '/documents', { type, sub_type }, 'document_manager')
  await upload(1, 11)
  expect((await upload(1, 11)).result.documents_uploaded[1]).toMatchObject({ status: 'DUPLICATE' })
  await upload(2, 31)
  pass(10)
  expect(await bucketOf(user)).toBe('incomplete')
  await upload(3, 89)
  const refuse = { user: 'olga@example.com', document: 'IDVerification', outcome: 'refused as blurred' }
  await fetch(`${sandbox.url}/sandbox/verification`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(refuse),
  })
  pass(10)
  expect((await user.get('/account/settings')).result.kyc_flags).toMatchObject({ incomplete_verify: true })
  await upload(3, 89)
  pass(10)
  expect(await bucketOf(user)).toBe('intermediate')
  const { result } = await user.ask('POST', '/deposits/plaid/activate', { asset: 'USD' }, 'deposit')
  expect(result.bank.accounts[0].full_name).toBe('Olga Brandt')
})

it('asks what a country wants to know, refuses wrong answers, and says when a try is the last', async () => {
  const user = await register('GB')
  await introduce(user)
  const read = async () => (await user.get('/kyc/flows')).result
  const answer = async (body: object) => user.ask('PATCH', `/kyc/flows/${(await read())[0].id}`, body)
  expect(await read()).toMatchObject([{ title: 'post_t2_uk_questionnaire' }])
  expect((await answer({ investor_category: '' })).error).toBe('KYC:Noncompliant value:investor_category')
  await answer({ investor_category: 'restricted' })

  const right = {
    value_of_crypto: 'may_fall_to_nothing',
    protection: 'none',
    share_of_savings: 'a_small_part',
  }
  const isLast = async () => JSON.stringify(await read()).includes('is_last_attempt')
  expect(await isLast()).toBe(false)
  const wrong = await answer({ knowledge_assessment_uk: { ...right, protection: 'everything_is_insured' } })
  expect(wrong.error).toBe('KYC:Noncompliant value:knowledge_assessment_uk.protection')
  expect(await isLast()).toBe(true)
  await answer({ knowledge_assessment_uk: {} })
  expect(await read()).toMatchObject([{ status: 'pending' }])
  pass(24 * 60 * 60)
  expect(await read()).toMatchObject([{ status: 'in_progress' }])
  expect((await answer({ knowledge_assessment_uk: right })).status).toBe(200)
  expect(await read()).toEqual([])
  expect((await (await createUser(sandbox, 'noah')).get('/kyc/flows')).result).toEqual([])
})
