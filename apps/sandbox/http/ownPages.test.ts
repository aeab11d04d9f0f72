// @vitest-environment node
import { request } from 'node:http'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createGate } from './ownPages'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox()
})
afterAll(() => sandbox.close())

/**
 * Resolves with the status alone. The headers go out as given, so a case can replace `host` as
 * well as `origin`.
 */
const ask = (path: string, headers: Record<string, string>) =>
  new Promise<number | undefined>((resolve, reject) => {
    const sent = request(sandbox.url + path, { headers })
    // Node reports an accepted WebSocket handshake as "upgrade" and not as "response", so without
    // both listeners a 101 would never settle the promise.
    const settle = ({ statusCode }: { statusCode?: number }) => resolve(statusCode)
    sent.on('response', settle).on('upgrade', settle).on('error', reject).end()
  })
const UPGRADE = {
  connection: 'Upgrade',
  upgrade: 'websocket',
  'sec-websocket-version': '13',
  'sec-websocket-key': 'dGhlIHNhbXBsZSBub25jZQ==',
}

// Each row holds a name, the headers to send and the status expected of a page.
it.each([
  ['the app beside it', {}, 200],
  ['the app on another port', { origin: 'http://localhost:8081' }, 200],
  ['a page of another site', { origin: 'https://evil.test' }, 403],
  ['a form that hides where it stands', { origin: 'null' }, 403],
  [
    'a site that has its own name lead here',
    { host: 'evil.test:8080', origin: 'http://evil.test:8080' },
    403,
  ],
])('answers %s as it should', async (_, headers, status) => {
  expect(await ask('/sandbox', headers)).toBe(status)
  // The socket has to follow the same rule as the page: 101 where the page gets 200, and the same
  // refusal otherwise.
  expect(await ask('/ws/v2/frontend', { ...UPGRADE, ...headers })).toBe(status === 200 ? 101 : status)
})

it('answers phones at the address that was opened for them', () => {
  // Without an `origin` only the name in `host` counts, and it passes just for the gate that was
  // given this address.
  const headers = { host: '192.168.1.20:8080' }
  expect([createGate('192.168.1.20')(headers), createGate()(headers)]).toEqual([true, false])
})
