import { expect, it } from 'vitest'
import { createClock } from '@veltra/testing/runEffect'
import { findLost, type Look, type SearchEnd } from './findLost'

const NOTHING: Look<string> = { candidates: [] }
const OTHER: Look<string> = { candidates: ['other'] }
const FOUND: Look<string> = { found: 'own', candidates: ['other', 'own'] }

const found = { name: 'found', found: 'own' } as const
const unclear = { name: 'unclear', candidates: ['other'] } as const

it.each<
  [
    rule: string,
    look: (second: number) => Look<string>,
    ends: readonly (SearchEnd<string> & { at: number })[],
  ]
>([
  ['finds it in late lists', second => (second < 5 ? NOTHING : FOUND), [{ ...found, at: 6 }]],
  ['misses what no list shows', () => NOTHING, [{ name: 'missing', at: 18 }]],
  ['names what may be it', () => OTHER, [{ ...unclear, at: 18 }]],
  [
    'finds it after it was missing',
    second => (second < 60 ? NOTHING : FOUND),
    [
      { name: 'missing', at: 18 },
      { ...found, at: 60 },
    ],
  ],
  [
    'doesn’t know while nobody can look',
    second => {
      if (second < 170) throw new Error('offline')
      return NOTHING
    },
    [{ name: 'unclear', candidates: [], at: 180 }],
  ],
  [
    'tells only once what the last look has shown',
    second => {
      if (second < 160) throw new Error('offline')
      return NOTHING
    },
    [{ name: 'missing', at: 178 }],
  ],
])('%s', async (_rule, look, ends) => {
  const clock = createClock()
  const now = () => clock.frame / 1000
  const told: object[] = []
  findLost(async () => look(now()), clock).subscribe(end => told.push({ ...end, at: now() }))
  for (let second = 0; second <= 200; second++) await clock.pass(1000)
  expect(told).toEqual(ends)
})
