/*
 * Checks the sides, left edges and overlap of the two labels for points across a bar of fixed
 * width.
 */
import { expect, it } from 'vitest'
import { getBottomLabelsPositions } from './bottomLabels'

const labels = { width: 300, startLabelWidth: 50, endLabelWidth: 60 }

// Each row gives the start point, the end point and the expected result. With 150 and 180, the
// start label would reach 200 and cross 180, so it ends at its point and begins at 100.
it.each([
  ['begin at their points where there is room', 60, 240, [60, 'flex-start', 240, 'flex-start', false]],
  ['end at their points before the end of the bar', 270, 240, [220, 'flex-end', 180, 'flex-end', true]],
  ['keep clear of each other', 150, 180, [100, 'flex-end', 180, 'flex-start', false]],
  ['lie over each other near the start of the bar', 15, 30, [15, 'flex-start', 30, 'flex-start', true]],
  ['share a point near the end of the bar', 270, 270, [220, 'flex-end', 210, 'flex-end', undefined]],
  ['share a point elsewhere', 60, 60, [60, 'flex-start', 60, 'flex-start', undefined]],
])('the labels %s', (_, startPosition, endPosition, expected) => {
  const found = getBottomLabelsPositions({ ...labels, startPosition, endPosition })
  expect([
    found.startLabelPosition,
    found.startLabelAlign,
    found.endLabelPosition,
    found.endLabelAlign,
    found.isOverlap,
  ]).toEqual(expected)
  // A separate line is expected exactly when the points differ.
  expect(found.needsCurrentPriceLine).toBe(startPosition !== endPosition)
})
