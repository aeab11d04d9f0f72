import { NitroModules } from 'react-native-nitro-modules'
import type { Scrypt } from 'react-native-quick-crypto/lib/typescript/specs/scrypt.nitro'

const MOST_MEMORY = 2 ** 25
const toBuffer = (bytes: Uint8Array) => bytes.slice().buffer as ArrayBuffer

/** Makes a key of a text that could be guessed: the higher the cost, the longer each guess takes. In JavaScript it took seconds. */
export const scrypt = async (text: Uint8Array, salt: Uint8Array, cost: number) => {
  const native = NitroModules.createHybridObject<Scrypt>('Scrypt')
  return new Uint8Array(await native.deriveKey(toBuffer(text), toBuffer(salt), cost, 8, 1, MOST_MEMORY, 32))
}
