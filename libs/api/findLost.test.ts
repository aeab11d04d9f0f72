import { expect, it } from 'vitest'
import { createClock } from '@veltra/testing/runEffect'
import { findLost, type Look, type SearchEnd } from './findLost'

const NOTHING: Look<string> = { candidates: [] }
const OTHER: Look<string> = { candidates: ['other'] }
const FOUND: Look<string> = { found: 'own', candidates: ['other', 'own'] }

const found = { name: 'found', found: 'own' } as const
const missing = { name: 'missing', candidates: [] } as const

it.each<
  [
    rule: string,
    look: (second: number) => Look<string>,
    ends: readonly (SearchEnd<string> & { at: number })[],
  ]
>([
  ['finds it in late lists', second => (second < 5 ? NOTHING : FOUND), [{ ...found, at: 7 }]],
  [
    'tells what shows so far, and whatever shows later',
    second => (second < 60 ? NOTHING : second < 120 ? OTHER : FOUND),
    [
      { ...missing, at: 32 },
      { ...missing, candidates: ['other'], at: 64 },
      { ...found, at: 129 },
    ],
  ],
  [
    'tells nothing before anybody could look',
    second => {
      if (second < 900) throw new Error('offline')
      return NOTHING
    },
    [{ ...missing, at: 928 }],
  ],
])('%s', async (_rule, look, ends) => {
  const clock = createClock()
  const now = () => clock.frame / 1000
  const told: object[] = []
  findLost(async () => look(now()), clock).subscribe(end => told.push({ ...end, at: Math.ceil(now()) }))
  for (let second = 0; second <= 1000; second++) await clock.pass(1000)
  expect(told).toEqual(ends)
})
