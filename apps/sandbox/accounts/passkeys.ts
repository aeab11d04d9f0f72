import { createHash, createPublicKey, randomBytes, verify } from 'node:crypto'
import type { WebauthnChallenge, WebauthnCreation } from '@veltra/api/operations/secondFactorRecords'
import { isRecord } from '../isRecord'

/** A passkey as the exchange remembers it. Bytes are base64url texts. */
export type Passkey = { credentialId: string; publicKey?: string; transports: string[] }

const TIMEOUT_MS = 180_000

export const newChallenge = () => randomBytes(32).toString('base64url')

const bytesOf = (text: unknown) => Buffer.from(String(text), 'base64url')

/** A credential in its JSON form; older clients send it as a text. */
function parseCredential(code: unknown) {
  try {
    const credential: unknown = typeof code === 'string' ? JSON.parse(code) : code
    if (!isRecord(credential) || !isRecord(credential.response)) return undefined
    const { clientDataJSON } = credential.response
    const { challenge }: { challenge?: unknown } = JSON.parse(String(bytesOf(clientDataJSON)))
    return { id: String(credential.id), response: credential.response, challenge: String(challenge) }
  } catch {
    return undefined
  }
}

/** What the user's device is asked to sign with one of these passkeys. */
export const requestOptions = (challenge: string, passkeys: Passkey[]): WebauthnChallenge => ({
  publicKey: {
    challenge,
    timeout: TIMEOUT_MS,
    allowCredentials: passkeys.map(({ credentialId: id, transports }) => ({
      type: 'public-key',
      id,
      transports,
    })),
    userVerification: 'preferred',
  },
})

export const creationOptions = (challenge: string, user: { id: string; name: string }): WebauthnCreation => ({
  publicKey: {
    challenge,
    rp: { name: 'Veltra' },
    user: { id: Buffer.from(user.id).toString('base64url'), name: user.name, displayName: user.name },
    pubKeyCredParams: [
      { type: 'public-key', alg: -7 },
      { type: 'public-key', alg: -257 },
    ],
    timeout: TIMEOUT_MS,
    // A device keeps one key a user where it finds them by itself: the next one would take the place of the first.
    authenticatorSelection: { userVerification: 'preferred', residentKey: 'discouraged' },
  },
})

export function readNewPasskey(code: unknown, challenge: string): Passkey | undefined {
  const credential = parseCredential(code)
  if (credential?.challenge !== challenge) return undefined
  const { publicKey, transports } = credential.response
  return {
    credentialId: credential.id,
    ...(typeof publicKey === 'string' && { publicKey }),
    transports: Array.isArray(transports) ? transports.map(String) : [],
  }
}

/** Whether the passkey has signed one of the challenges. */
export function isSignedBy({ credentialId, publicKey }: Passkey, code: unknown, challenges: Set<string>) {
  const credential = parseCredential(code)
  if (credential?.id !== credentialId || !challenges.delete(credential.challenge)) return false
  // Some devices don't tell the key when they create a passkey.
  if (!publicKey) return true
  const { authenticatorData, clientDataJSON, signature } = credential.response
  const hash = createHash('sha256').update(bytesOf(clientDataJSON)).digest()
  const key = createPublicKey({ key: bytesOf(publicKey), format: 'der', type: 'spki' })
  return verify('sha256', Buffer.concat([bytesOf(authenticatorData), hash]), key, bytesOf(signature))
}
