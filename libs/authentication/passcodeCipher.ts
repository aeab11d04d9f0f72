import { xchacha20poly1305 } from '@noble/ciphers/chacha.js'
import {
  bytesToHex,
  bytesToUtf8,
  concatBytes,
  equalBytes,
  hexToBytes,
  utf8ToBytes,
} from '@noble/ciphers/utils.js'
import { randomBytes } from '@veltra/platform/randomBytes'
import { scrypt } from '@veltra/platform/scrypt'

const SALT_BYTES = 16
const NONCE_BYTES = 24

/** Whoever steals a record needs as long for each guess. Random texts of this length can't be guessed anyway. */
const UNGUESSABLE_LENGTH = 32
const SLOW = 2 ** 13
const FAST = 2

interface Key {
  keyText: string
  salt: Uint8Array
  bytes: Promise<Uint8Array>
}

let latest: Key | undefined

const deriveKey = (keyText: string, salt: Uint8Array): Key => {
  if (latest?.keyText === keyText && equalBytes(latest.salt, salt)) return latest
  const cost = keyText.length < UNGUESSABLE_LENGTH ? SLOW : FAST
  latest = { keyText, salt, bytes: scrypt(utf8ToBytes(keyText), salt, cost) }
  return latest
}

/** Texts encrypted one after the other share their salt, so that they cost one derivation. */
const getKey = (keyText: string) =>
  latest?.keyText === keyText ? latest : deriveKey(keyText, randomBytes(SALT_BYTES))

/** Gives salt, nonce and encrypted text as one text of hexadecimal digits. */
export const encryptWithPasscode = async (text: string, keyText: string) => {
  const { bytes, salt } = getKey(keyText)
  const nonce = randomBytes(NONCE_BYTES)
  const encrypted = xchacha20poly1305(await bytes, nonce).encrypt(utf8ToBytes(text))
  return bytesToHex(concatBytes(salt, nonce, encrypted))
}

/** Gives the empty text when the key is wrong or somebody has changed what was encrypted. */
export const decryptWithPasscode = async (encrypted: string, keyText: string) => {
  try {
    const data = hexToBytes(encrypted)
    const { bytes } = deriveKey(keyText, data.slice(0, SALT_BYTES))
    const nonce = data.slice(SALT_BYTES, SALT_BYTES + NONCE_BYTES)
    return bytesToUtf8(xchacha20poly1305(await bytes, nonce).decrypt(data.slice(SALT_BYTES + NONCE_BYTES)))
  } catch {
    return ''
  }
}
