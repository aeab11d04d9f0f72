/*
 * Pins the tone and legacy colour chosen for a percent change, and the exact path string drawn for
 * a list of points.
 */
import { expect, it } from 'vitest'
import { getPercentChangeColor, getPercentChangeTone } from './getPercentChangeTone'
import { toLinePath } from './toLinePath'

it.each([
  [undefined, 'neutral', 'textSecondary'],
  [NaN, 'neutral', 'textSecondary'],
  [0, 'neutral', 'textSecondary'],
  [1e-12, 'neutral', 'textSecondary'],
  [0.5, 'positive', 'textPositive'],
  [-0.5, 'negative', 'textNegative'],
])('shows a change of %s as %s', (change, tone, color) => {
  expect(getPercentChangeTone(change)).toBe(tone)
  expect(getPercentChangeColor(change)).toBe(color)
})

// Points 1, 3, 2 have a range of 2, so the last lies halfway up: y = 2 + 28 * 0.5 = 16, with x at
// 2, 32 and 62.
it.each([
  ['from the bottom to the top', [1, 3, 2], 'M2.0 30.0L32.0 2.0L62.0 16.0'],
  ['flat where the price stood still', [5, 5], 'M2.0 16.0L62.0 16.0'],
  ['flat through a single point', [5], 'M2.0 16.0L62.0 16.0'],
])('draws the line %s', (_, points, path) => {
  expect(toLinePath(points)).toBe(path)
})
