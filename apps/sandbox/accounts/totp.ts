import { createHmac, randomInt } from 'node:crypto'

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'
const STEP_SECONDS = 30

/** A secret as authenticator apps take it: 32 letters that stand for five bits each. */
export const createSecret = () => Array.from({ length: 32 }, () => LETTERS[randomInt(32)]).join('')

function decode(secret: string): Buffer {
  const bits = Array.from(secret, letter => LETTERS.indexOf(letter).toString(2).padStart(5, '0')).join('')
  return Buffer.from(bits.match(/.{8}/g)?.map(byte => Number.parseInt(byte, 2)) ?? [])
}

/** The six digits that an authenticator app shows at a time. */
export function codeAt(secret: string, seconds: number): string {
  const counter = Buffer.alloc(8)
  counter.writeBigUInt64BE(BigInt(Math.floor(seconds / STEP_SECONDS)))
  const hash = createHmac('sha1', decode(secret)).update(counter).digest()
  const offset = (hash.at(-1) ?? 0) & 15
  return String((hash.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0')
}

/** The code before and the one after are good, too: clocks differ. */
export const isCodeOf = (secret: string, code: string, seconds: number) =>
  [-1, 0, 1].some(steps => codeAt(secret, seconds + steps * STEP_SECONDS) === code)
