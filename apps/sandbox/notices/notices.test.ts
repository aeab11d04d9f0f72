// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser } from '../testing/createUser'
import type { Push } from './createPushes'

let sandbox: Sandbox

beforeEach(async () => {
  sandbox = await createSandbox()
})
afterEach(() => sandbox.close())

/** What reaches the device with this token from now on. */
async function listen(token: string) {
  const socket = new WebSocket(`${sandbox.url.replace('http', 'ws')}/sandbox/pushes`)
  const pushes: Push[] = []
  socket.on('message', data => pushes.push(JSON.parse(String(data))))
  await new Promise(resolve => socket.once('open', resolve))
  socket.send(JSON.stringify({ token }))
  return { titles: () => pushes.map(({ title }) => title), close: () => socket.close() }
}

const soon = { interval: 20 }

async function signIn() {
  const maya = await createUser(sandbox, 'maya')
  await maya.ask('POST', '/token/register', { platform: 'ios', token: 'phone', product: 'zim' })
  const hasGoneOff = async (count: number) => {
    const { result } = await maya.get('/markets/triggers/alerts/logs')
    expect(result.items).toHaveLength(count)
  }
  return {
    ...maya,
    /** Lets one of the account's alerts go off. */
    async reach(pair: string, price: number, count: number) {
      sandbox.setFaults({ prices: { [pair]: price } })
      await vi.waitFor(() => hasGoneOff(count), soon)
    },
  }
}

it('tells a device once what has happened, also while it was off', async () => {
  const maya = await signIn()
  await maya.reach('BTC/USD', 50_000, 1)
  const phone = await listen('phone')
  await vi.waitFor(() => expect(phone.titles()).toEqual(['BTC/USD price alert']), soon)
  phone.close()
  const later = await listen('phone')
  await maya.reach('ETH/USD', 9000, 2)
  await vi.waitFor(() => expect(later.titles()).toEqual(['ETH/USD price alert']), soon)
})

it('is silent about what the user has switched off', async () => {
  const maya = await signIn()
  const phone = await listen('phone')
  const turn = (enabled: boolean) =>
    maya.ask('PATCH', '/notifications/preferences', {
      scope: 'price-alerts',
      enabled,
      channel: 'mobile',
      product: 'zim',
    })
  await turn(false)
  await maya.reach('BTC/USD', 50_000, 1)
  await turn(true)
  await maya.reach('ETH/USD', 9000, 2)
  await vi.waitFor(() => expect(phone.titles()).toEqual(['ETH/USD price alert']), soon)
})
