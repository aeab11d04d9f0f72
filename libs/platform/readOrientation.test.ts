import { expect, it } from 'vitest'
import { readOrientation } from './readOrientation'

it.each([
  ['upright', { x: 0, y: -1 }, 'portrait'],
  ['upright, leaning back to be read', { x: 0.1, y: -0.6 }, 'portrait'],
  ['upside down', { x: 0, y: 1 }, 'portraitUpsideDown'],
  ['with its top to the left', { x: -0.9, y: 0.1 }, 'landscapeLeft'],
  ['with its top to the right', { x: 0.9, y: -0.1 }, 'landscapeRight'],
  ['flat on a table', { x: 0.05, y: -0.1 }, undefined],
  ['halfway through a turn', { x: -0.7, y: -0.7 }, undefined],
])('tells how a phone is held: %s', (_how, pull, orientation) => {
  expect(readOrientation(pull)).toBe(orientation)
})
