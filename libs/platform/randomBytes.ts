import { getRandomBytes } from 'expo-crypto'

/** Fit for keys and salts. */
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count)
