import { expect, it } from 'vitest'
import { addUp } from './sum'

it('knows what a sum lacks, what is old in it and whether more is to come', () => {
  const spot = { value: 0.1, hasFailed: false }
  const futures = { value: 0.2, hasFailed: true }
  const earn = { hasFailed: true }
  expect(addUp({ spot, futures, earn })).toEqual({
    value: 0.3,
    lacks: ['earn'],
    outdated: ['futures'],
    isLoading: false,
  })
  expect(addUp({ spot, earn: { hasFailed: false } })).toMatchObject({ lacks: [], isLoading: true })
})
