/*
 * Checks where rows are placed when only some of them have been measured.
 */
import { expect, it } from 'vitest'
import { createRowHeights } from './rowHeights.web'

it('places rows by the heights that were measured, and by their average where none was', () => {
  const rows = createRowHeights(10)
  expect(rows.getLayout(100)).toEqual({ index: 100, length: 64, offset: 7400 })
  // In any order; a row far down may be the first to be drawn.
  rows.measure(50, { y: 0, height: 30 })
  rows.measure(1, { y: 150, height: 50 })
  rows.measure(0, { y: 100, height: 40 })
  // The average is (30 + 50 + 40) / 3 = 40. Row 2 begins at 150 + 50 + 10 = 210, and row 50
  // follows 48 rows of 40 + 10 later, at 2610.
  expect([0, 1, 2, 50, 51].map(index => rows.getLayout(index))).toEqual([
    { index: 0, length: 40, offset: 100 },
    { index: 1, length: 50, offset: 150 },
    { index: 2, length: 40, offset: 210 },
    { index: 50, length: 30, offset: 2610 },
    { index: 51, length: 40, offset: 2650 },
  ])
})

it('keeps the heights while another page covers the list', () => {
  const rows = createRowHeights()
  rows.measure(0, { y: 20, height: 40 })
  // A height of 0 is ignored, its position too: 20 + 40 = 60.
  rows.measure(0, { y: 0, height: 0 })
  expect(rows.getLayout(1)).toEqual({ index: 1, length: 40, offset: 60 })
})
