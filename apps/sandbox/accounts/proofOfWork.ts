import { createHash, randomBytes } from 'node:crypto'

/**
 * The puzzle that a client solves before it signs in or out, so that guessing passwords costs time.
 *
 * - A challenge is a text of the form "bits:random", such as "10:5f0c2a9e41d7b386".
 * - A solution is the challenge, a colon and a whole number, such as "10:5f0c2a9e41d7b386:731", whose SHA-256 (of
 *   the text's UTF-8 bytes) begins with that many zero bits. Count the number up from 0 until it does.
 * - The solution goes into the header "x-pow". A challenge stays good for ten minutes, also for several requests.
 */
const BITS = 10
const LIFETIME_MS = 10 * 60_000

export function createProofOfWork(now: () => number) {
  const issued = new Map<string, number>()
  return {
    issue(): string {
      for (const [challenge, expires] of issued) if (expires < now()) issued.delete(challenge)
      const challenge = `${BITS}:${randomBytes(8).toString('hex')}`
      issued.set(challenge, now() + LIFETIME_MS)
      return challenge
    },
    accepts(solution: string): boolean {
      const challenge = solution.slice(0, solution.lastIndexOf(':'))
      return (issued.get(challenge) ?? 0) > now() && zeroBits(solution) >= BITS
    },
  }
}

export function solveChallenge(challenge: string): string {
  const bits = Number.parseInt(challenge, 10)
  let count = 0
  while (zeroBits(`${challenge}:${count}`) < bits) count++
  return `${challenge}:${count}`
}

/** How many zero bits the text's hash begins with, counted up to 32. */
const zeroBits = (text: string) => Math.clz32(createHash('sha256').update(text).digest().readUInt32BE())
