import { scryptAsync } from '@noble/hashes/scrypt.js'

/** Browsers have none of their own. The page goes on meanwhile. */
export const scrypt = (text: Uint8Array, salt: Uint8Array, cost: number): Promise<Uint8Array> =>
  scryptAsync(text, salt, { N: cost, r: 8, p: 1, dkLen: 32 })
