import { sha256 } from '@noble/hashes/sha2.js'
import { utf8ToBytes } from '@noble/hashes/utils.js'

/** Less than a frame, so that the screen goes on moving. */
const SLICE_IN_MS = 8
const MOST_BITS = 32

const countZeroBits = (hash: Uint8Array) =>
  Math.clz32(new DataView(hash.buffer, hash.byteOffset).getUint32(0))

const takeBreath = () => new Promise<void>(resolve => setTimeout(resolve, 0))

/**
 * Solves the puzzle that the exchange sets before a sign-in, so that guessing passwords costs time. A challenge such as
 * "10:5f0c2a9e41d7b386" asks for a number behind it with which the SHA-256 of the whole begins with ten zero bits.
 */
export const getChallengeSolution = async (challenge: string, signal?: AbortSignal) => {
  const bits = Number.parseInt(challenge, 10)
  if (!(bits >= 0 && bits <= MOST_BITS)) throw new Error('Unknown kind of proof-of-work challenge')
  let sliceEnd = performance.now() + SLICE_IN_MS
  for (let count = 0; ; count++) {
    const solution = `${challenge}:${count}`
    if (countZeroBits(sha256(utf8ToBytes(solution))) >= bits) return solution
    if (performance.now() < sliceEnd) continue
    await takeBreath()
    if (signal?.aborted) throw signal.reason ?? new Error('Aborted')
    sliceEnd = performance.now() + SLICE_IN_MS
  }
}
