import { scryptSync } from 'node:crypto'

/** Of the native objects there is one that the app asks for itself. */
const Scrypt = {
  deriveKey: async (text: ArrayBuffer, salt: ArrayBuffer, ...rest: number[]) => {
    const [N = 0, r = 0, p = 0, maxmem = 0, length = 0] = rest
    return Uint8Array.from(scryptSync(Buffer.from(text), Buffer.from(salt), length, { N, r, p, maxmem }))
      .buffer
  },
}

export const NitroModules = { createHybridObject: () => Scrypt }
