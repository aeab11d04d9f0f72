/*
 * Checks where a panel opens and where it comes to rest after a drag, with plain numbers and no
 * rendering.
 */
import { expect, it } from 'vitest'
import { findRestingPosition, getFreeGap, getOffsets } from './geometry'

// The first gap is what the window has left: 844 - 300 - 50 - 80 - 61 = 353.
it.each([
  ['opens as high as what it holds', [300, 50, 80], 61, 353],
  ['keeps a rim free above content that fills the window', [2000, 50, 80], 61, 16],
  ['waits until all is measured', [300, undefined, 80], 61, undefined],
])('a natural panel %s', (_name, heights, insets, gap) => {
  expect(getFreeGap({ windowHeight: 844, heights, insets })).toBe(gap)
})

it.each([
  ['a slow drag of a third', 200, 0, 'full'],
  ['a drag most of the way', 500, 0, 'hidden'],
  ['a flick down', 100, 3000, 'hidden'],
  ['a flick back up', 500, -3000, 'full'],
])('%s ends in its place', (_name, offset, velocity, position) => {
  expect(findRestingPosition(getOffsets([100], 600), offset, velocity)).toBe(position)
})

// The second stop lies 400 - 60 = 340 below the first, so an offset of 300 is nearer to it.
it('rests between two stops as well', () => {
  expect(findRestingPosition(getOffsets([60, 400], 784), 300, 0)).toBe('tip')
})
