// @vitest-environment node
import { createHash, generateKeyPairSync, sign } from 'node:crypto'
import { expect, it } from 'vitest'
import { isSignedBy, readNewPasskey } from './passkeys'

const toText = (bytes: Buffer | string) => Buffer.from(bytes).toString('base64url')
const keys = generateKeyPairSync('ec', { namedCurve: 'P-256' })
const authenticatorData = Buffer.alloc(37, 1)

/** What a device answers, in its JSON form. */
function answer(challenge: string, response: object = {}) {
  const client = Buffer.from(JSON.stringify({ type: 'webauthn.get', challenge }))
  const signed = Buffer.concat([authenticatorData, createHash('sha256').update(client).digest()])
  const signature = toText(sign('sha256', signed, keys.privateKey))
  const data = { clientDataJSON: toText(client), authenticatorData: toText(authenticatorData), signature }
  return { id: 'key-1', response: { ...data, ...response } }
}

it('lets a passkey in that has signed a challenge of the exchange, once', () => {
  const publicKey = toText(keys.publicKey.export({ format: 'der', type: 'spki' }))
  const created = answer('new', { publicKey, transports: ['internal'] })
  expect(readNewPasskey(created, 'another')).toBeUndefined()
  const passkey = readNewPasskey(created, 'new')!
  expect(passkey).toEqual({ credentialId: 'key-1', publicKey, transports: ['internal'] })

  const challenges = new Set(['first', 'second'])
  expect(isSignedBy(passkey, JSON.stringify(answer('first')), challenges)).toBe(true)
  expect(isSignedBy(passkey, answer('first'), challenges)).toBe(false)
  expect(isSignedBy(passkey, answer('second', { signature: toText('forged') }), challenges)).toBe(false)
  expect(isSignedBy(passkey, 'no credential', challenges)).toBe(false)
})
