import { createHash } from 'node:crypto'
import { expect, it } from 'vitest'
import { getChallengeSolution } from './getChallengeSolution'

it('solves a hard puzzle while others go on with their work, and stops when nobody needs it any more', async () => {
  let turns = 0
  const others = setInterval(() => turns++, 1)
  const solution = await getChallengeSolution('15:5f0c2a9e41d7b386')
  clearInterval(others)
  expect(solution).toMatch(/^15:5f0c2a9e41d7b386:\d+$/)
  expect(createHash('sha256').update(solution).digest().readUInt32BE()).toBeLessThan(2 ** (32 - 15))
  expect(turns).toBeGreaterThan(1)

  const abandoned = new AbortController()
  const endless = getChallengeSolution('32:5f0c2a9e41d7b386', abandoned.signal)
  abandoned.abort(new Error('Somebody else signs in'))
  await expect(endless).rejects.toThrow('Somebody else signs in')
})
