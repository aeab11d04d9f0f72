/*
 * Checks the way from a place on the track to a value and the way back, each with a table of edge
 * cases.
 */
import { expect, it } from 'vitest'
import { mapValueToX, mapXToValue } from './mapping'

const percent = { min: 0, max: 100, step: 1, trackWidth: 300 }

it.each([
  ['the middle', 150, percent, 50],
  ['a half, which goes up', 151.5, percent, 51],
  ['beyond the end', 303, percent, 101],
  ['a share of the whole', 100, { min: 0, max: 1, step: 0.01, trackWidth: 300 }, 0.33],
  ['steps that a binary number only comes near', 7, { min: 1, max: 50, step: 0.1, trackWidth: 490 }, 1.7],
  ['an end between two steps', 300, { min: 0, max: 2.5, step: 1, trackWidth: 300 }, 3],
  ['a start finer than the steps', 0, { min: 0.05, max: 1, step: 0.1, trackWidth: 300 }, 0.1],
  ['a tiny step', 150, { min: 0, max: 2e-7, step: 1e-7, trackWidth: 300 }, 1e-7],
  ['a track that is not measured yet', 0, { min: 5, max: 10, step: 1, trackWidth: 0 }, 5],
])('reads the value at %s', (_, x, range, value) => {
  // `toBe` allows no rounding error: 7 of 490 is 7 steps of 0.1, and 7 * 0.1 + 1 must read exactly
  // 1.7.
  expect(mapXToValue(x, range)).toBe(value)
})

// Unlike the other direction, this one clamps: 101 lands on 300, the end, and -5 on 0.
it.each([
  [40, percent, 120],
  [101, percent, 300],
  [-5, percent, 0],
  [3, { min: 3, max: 3, trackWidth: 300 }, 0],
])('places the value %d on the track', (value, range, x) => {
  expect(mapValueToX(value, range)).toBe(x)
})
