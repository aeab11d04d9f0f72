// @vitest-environment node
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import { createAuthenticator } from '../accounts/authenticator'
import { touchKey } from '../accounts/security'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser, send, work } from '../testing/createUser'

let sandbox: Sandbox

beforeEach(async () => {
  sandbox = await createSandbox()
})
afterEach(() => sandbox.close())

const lastCode = () => sandbox.mails.at(-1)?.code

describe('sessions', () => {
  it('end one by one or all together, and nothing is told without one', async () => {
    const [phone, browser] = [await createUser(sandbox, 'maya'), await createUser(sandbox, 'maya')]
    const { result } = await phone.get('/sessions')
    const other = result.find(({ current }: { current: boolean }) => !current)
    await phone.ask('DELETE', `/sessions/${other.id}`)
    expect(await browser.get('/account/balance')).toMatchObject({ status: 401, error: 'General:No session' })
    expect((await phone.get('/account/balance')).status).toBe(200)
    await phone.ask('DELETE', '/sessions?include_current=true')
    expect((await phone.get('/account/balance')).status).toBe(401)
  })

  it.each([
    ['lena', 'Auth:Device error', true],
    ['tomas', 'Auth:Mandatory device approval', false],
  ])('begin for %s once the approval mail was answered', async (username, error, isForGood) => {
    const { answer, cookie } = await createUser(sandbox, username)
    expect(answer.error).toBe(error)
    const signIn = async (path: string, body: object) =>
      send(sandbox, path, { method: 'POST', headers: { ...(await work(sandbox)), cookie }, body })
    const check = () => signIn('/devices/check', { username })
    expect((await check()).error).toBe('Device approval:Pending')

    const link = new URL(sandbox.mails.at(-1)?.path ?? '', sandbox.url)
    expect(link.pathname).toBe('/new-device-sign-in/zim')
    const body = { token: link.searchParams.get('code'), session_type: 'extended' }
    const approve = () => send(sandbox, '/devices/approved', { method: 'POST', body })
    expect((await approve()).status).toBe(200)
    expect((await approve()).error).toBe('Device approval:Failed')

    expect((await check()).headers.get('x-internal-auth')).toBeTruthy()
    // Only a device whose user has just given the password is let in this way.
    expect((await check()).error).toBe('Device approval:Not found')
    const { password } = sandbox.accounts.find(it => it.username === username)!
    expect((await signIn('/session', { username, password })).status).toBe(isForGood ? 200 : 401)
  })

  it.each([
    ['ended', 'General:No session'],
    ['expired', 'Session:Session expired'],
    ['blocked', 'Risk:Session blocked'],
  ] as const)('tell why they are over: %s', async (endSessions, error) => {
    const maya = await createUser(sandbox, 'maya')
    sandbox.setFaults({ endSessions })
    expect(await maya.get('/account/balance')).toMatchObject({ status: 401, error })
    expect((await createUser(sandbox, 'maya')).answer.status).toBe(200)
  })
})

describe('an account', () => {
  it('is opened with the code of a mail', async () => {
    const body = { username: 'olga', password: 'green-window-8!', email: 'olga@example.com', country: 'DE' }
    const headers = await work(sandbox)
    expect((await send(sandbox, '/account', { method: 'POST', headers, body })).status).toBe(200)
    expect((await send(sandbox, '/account', { method: 'POST', headers, body })).error).toBe(
      'Auth:Username not available',
    )
    const nobodyElse = { ...body, username: undefined }
    expect((await send(sandbox, '/account', { method: 'POST', headers, body: nobodyElse })).error).toBe(
      'Auth:Email not available',
    )
    expect((await createUser(sandbox, 'olga')).answer.error).toBe('Auth:Account unconfirmed')
    const confirm = { code: lastCode(), device_name: 'Phone', session_type: 'extended' }
    const confirmed = await send(sandbox, '/account', { method: 'PUT', headers, body: confirm })
    expect(confirmed.headers.get('x-internal-auth')).toBeTruthy()
    expect((await (await createUser(sandbox, 'olga')).get('/account/profile')).result).toMatchObject({
      tier: 0,
    })
  })

  it('gets a new password with the key of one of its mails, once, and all sessions end', async () => {
    const maya = await createUser(sandbox, 'maya')
    const headers = await work(sandbox)
    const account = { email: 'maya@example.com', username: 'maya' }
    const askForMail = async () => {
      await send(sandbox, '/account/password/reset', { method: 'POST', headers, body: account })
      return lastCode()
    }
    const [older, newest] = [await askForMail(), await askForMail()]
    const body = { username: 'maya', password: 'a-brand-new-one' }
    const reset = (key?: string) =>
      send(sandbox, '/account/password/reset', { method: 'PUT', body: { ...body, key } })
    expect((await reset(newest)).status).toBe(200)
    for (const key of [newest, older]) expect((await reset(key)).error).toBe('Account:No pending request')
    expect((await maya.get('/sessions')).status).toBe(401)
    expect((await createUser(sandbox, 'maya', { password: 'a-brand-new-one' })).answer.status).toBe(200)
  })
})

it('asks for a second factor once it was set up, and for a fresh confirmation before that changes', async () => {
  const maya = await createUser(sandbox, 'maya')
  const factor = '/account/settings/tfa/account/main'
  const { result } = await maya.ask('POST', factor, { auth: 'google_auth_totp' }, 'securitytfa')
  const confirm = (code: string) => maya.ask('PUT', factor, { code }, 'securitytfa')
  expect((await confirm('000000')).error).toBe('General:Bad data')
  expect((await confirm(createAuthenticator('maya', result.data).generate())).status).toBe(200)
  expect((await maya.get('/account/settings')).result).toMatchObject({ has_tfa: true })
  expect((await createUser(sandbox, 'maya', { tfa: undefined })).answer.error).toBe('Auth:Login failed')

  const readMain = async () => (await maya.get('/account/settings/mfa')).result.main
  const [first] = await readMain()
  const remove = (step_up?: string) =>
    maya.ask('DELETE', `/account/settings/mfa/main/${first.id}`, { step_up }, 'securitytfa')
  expect((await remove()).error).toBe('General:Step-up authentication required')
  const stepUp = await maya.ask(
    'POST',
    '/account/step-up/two-factor',
    { otp: sandbox.codeOf('maya') },
    'securitytfa',
  )
  const step_up = stepUp.result.token
  expect((await remove(step_up)).error).toBe('Account:Last second factor')

  const add = await maya.ask(
    'POST',
    '/account/settings/mfa/main',
    { auth: 'google_auth_totp', step_up },
    'securitytfa',
  )
  const second = createAuthenticator('maya', add.result.data)
  const codes = [sandbox.codeOf('maya'), second.generate()]
  await maya.ask('PUT', factor, { code: second.generate(), step_up }, 'securitytfa')
  const [left, ...others] = await readMain()
  expect([left.primary, others]).toEqual([true, []])
  const signIns = await Promise.all(codes.map(tfa => createUser(sandbox, 'maya', { tfa })))
  expect(signIns.map(({ answer }) => answer.status)).toEqual([401, 200])
})

it('lets a user in only with what they have changed to', async () => {
  const account = sandbox.accounts.find(({ username }) => username === 'ida')!
  const [touched, unused] = [touchKey(account), touchKey(account)]
  const ida = await createUser(sandbox, 'ida', { tfa: touched })
  expect(ida.answer.status).toBe(200)
  expect((await createUser(sandbox, 'ida', { tfa: touched })).answer.error).toBe('Auth:Login failed')

  const change = (method: string, path: string, body: object) =>
    ida.ask(method, `/account${path}`, body, 'securitytfa')
  const stepUp = await change('POST', '/step-up/two-factor', { otp: touchKey(account) })
  const step_up = stepUp.result.token
  const replacement = '/settings/tfa/account/main'
  const { result } = await change('POST', replacement, { auth: 'google_auth_totp', step_up })
  const app = createAuthenticator('ida', result.data)
  await change('PUT', replacement, { code: app.generate(), step_up })
  expect((await createUser(sandbox, 'ida', { tfa: unused })).answer.error).toBe('Auth:Login failed')

  const readMain = async () => (await ida.get('/account/settings/mfa')).result.main
  const [, { id }] = await readMain()
  await change('PATCH', `/settings/mfa/main/${id}`, { description: 'New phone' })
  expect(await readMain()).toMatchObject([
    { type: 'password', primary: false },
    { type: 'google_auth_totp', primary: true, description: 'New phone' },
  ])

  const password = 'green-window-8!'
  const body = { current_password: account.password, password, confirm_password: password }
  const old = account.password
  expect((await ida.ask('PUT', '/account/password', body, 'settingsaccount')).status).toBe(200)
  const signIn = (given: string) => createUser(sandbox, 'ida', { password: given, tfa: app.generate() })
  expect((await signIn(old)).answer.error).toBe('Auth:Login failed')
  expect((await signIn(password)).answer.status).toBe(200)

  expect((await change('DELETE', `/settings/mfa/main/${id}`, { step_up })).status).toBe(200)
  expect(await readMain()).toMatchObject([{ type: 'password', primary: true }])
})
