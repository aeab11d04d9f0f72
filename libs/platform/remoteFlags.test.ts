import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createRemoteFlagsClient } from './remoteFlags'
import { openSyncStore } from './storage'

const config = { mobileKey: 'key', enableAutoEnvAttributes: true, secondaryMobileKeys: { funding: 'key' } }
const user = { kind: 'user', key: 'device', anonymous: true } as const
const address = 'http://exchange'

let answer: unknown
const fetchFlags = vi.fn(async () => {
  if (answer === undefined) throw new TypeError('Failed to fetch')
  return new Response(JSON.stringify(answer))
})

const start = async () => {
  const client = createRemoteFlagsClient({ address, fetchFlags })
  const configured = client.configure(config, user)
  await vi.advanceTimersByTimeAsync(0)
  await configured
  return client
}

beforeEach(() => {
  vi.useFakeTimers()
  fetchFlags.mockClear()
})
afterEach(() => {
  vi.useRealTimers()
  localStorage.clear()
})

it('answers with the default when the service has no value of the asked type', async () => {
  answer = { main: { futures: true, minVersion: 3, limits: { a: 1, b: null }, countries: ['DE', null] } }
  const client = await start()

  expect(await client.boolVariation('futures', false)).toBe(true)
  expect(await client.boolVariation('minVersion', false)).toBe(false)
  expect(await client.stringVariation('minVersion', '')).toBe('')
  expect(await client.numberVariation('unknown', 7)).toBe(7)
  expect(await client.jsonVariation('limits', {})).toStrictEqual({ a: 1 })
  expect(await client.jsonVariation('limits', ['JP'])).toEqual(['JP'])
  expect(await client.jsonVariation('countries', [])).toStrictEqual(['DE'])
})

it('tells only the listeners of the project whose flags changed', async () => {
  answer = { main: { futures: false }, funding: { card: true } }
  const client = await start()
  const onMain = vi.fn()
  const onFunding = vi.fn()
  client.registerAllFlagsListener('main', onMain)
  client.registerAllFlagsListener('secondary:funding', onFunding, 'funding')

  answer = { main: { futures: true }, funding: { card: true } }
  await vi.advanceTimersByTimeAsync(10_000)

  expect(onMain).toHaveBeenCalledOnce()
  expect(onFunding).not.toHaveBeenCalled()
  expect(await client.allFlags('funding')).toEqual({ card: true })

  await client.close()
  fetchFlags.mockClear()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(fetchFlags).not.toHaveBeenCalled()
})

it('starts with the last known flags when the service cannot be reached', async () => {
  answer = { main: { futures: true } }
  await (await start()).close()

  answer = undefined
  const client = await start()
  expect(await client.boolVariation('futures', false)).toBe(true)
})

it('asks nobody without an address', async () => {
  const client = createRemoteFlagsClient({ address: '', fetchFlags })
  await client.configure(config, user)

  expect(await client.boolVariation('futures', true)).toBe(true)
  expect(fetchFlags).not.toHaveBeenCalled()
})

it('keeps nobody waiting for a slow service, and tells when its flags are there', async () => {
  answer = { main: {} }
  fetchFlags.mockImplementationOnce(async () => {
    await new Promise(resolve => setTimeout(resolve, 5000))
    return new Response(JSON.stringify(answer))
  })
  const client = createRemoteFlagsClient({ address, fetchFlags })
  const configured = client.configure(config, user)
  await vi.advanceTimersByTimeAsync(2000)
  await configured
  expect(await client.areFlagsKnown()).toBe(false)

  const onMain = vi.fn()
  client.registerAllFlagsListener('main', onMain)
  await vi.advanceTimersByTimeAsync(3000)
  expect(onMain).toHaveBeenCalledOnce()
  expect(await client.areFlagsKnown()).toBe(true)
})

it.each(['{"main":{"fut', 'null', '7'])('asks again when what it has stored is %s', async stored => {
  openSyncStore('flags').setItem('values', stored)
  answer = { main: { futures: true } }
  const client = await start()
  expect(await client.boolVariation('futures', false)).toBe(true)
})
