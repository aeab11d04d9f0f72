import { afterEach, expect, it, vi } from 'vitest'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { getPrimaryTfaMethod } from './getPrimaryTfaMethod'
import { signInWith, UnknownSecondFactor } from './signIn'

afterEach(() => vi.unstubAllGlobals())

const CREDENTIALS = { username: 'ada', password: 'sunny-market-42!' }
const signal = new AbortController().signal

/** An exchange that gives no challenge, and wants this second factor. */
const answerWith = (secondFactor?: object) => {
  const send = vi.fn(async (url: string, { method }: RequestInit) => {
    if (url.endsWith('/account/settings/tfa')) return Response.json({ result: secondFactor })
    const headers = method === 'POST' ? { 'X-Internal-Auth': 'csrf' } : undefined
    return Response.json(method === 'GET' ? {} : { result: {} }, { headers })
  })
  vi.stubGlobal('fetch', send)
  setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation } })
  return send
}

it.each([{ type: 'none' }, undefined])(
  'signs in where the exchange gives no challenge and asks for %o',
  async factor => {
    const send = answerWith(factor)
    expect(await signInWith(CREDENTIALS, signal)).toMatchObject({ csrfAuth: 'csrf' })
    expect(JSON.stringify(send.mock.calls)).not.toContain('x-pow')
  },
)

const factor = (type: string, primary = false) => ({ id: type, type, primary, description: '' })

it('asks for a method that it knows, and says so when there is none', async () => {
  const options = [factor('iris_scan', true), factor('google_auth_totp')]
  answerWith({ type: 'iris_scan', main: { options } })
  const outcome = await signInWith(CREDENTIALS, signal)
  if (!('secondFactor' in outcome)) throw new Error('No second factor')
  expect(getPrimaryTfaMethod(outcome.secondFactor)).toBe('google_auth_totp')

  answerWith({ type: 'iris_scan', main: { options: options.slice(0, 1) } })
  await expect(signInWith(CREDENTIALS, signal)).rejects.toThrow(UnknownSecondFactor)
})
