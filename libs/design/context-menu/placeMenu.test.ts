import { expect, it } from 'vitest'
import { placeMenu } from './placeMenu'

const screen = { width: 400, height: 800 }
const insets = { top: 50, bottom: 30, left: 0, right: 0 }
const button = (x: number, y: number, width = 40) => ({ x, y, width, height: 40 })

it.each([
  ['below a button at the top', button(8, 60), 300, { top: 104, justifyContent: 'flex-start', left: 8 }],
  ['above a button at the bottom', button(8, 700), 300, { top: 58, height: 638, justifyContent: 'flex-end' }],
  ['on the larger side when too long for both', button(8, 500), 2000, { top: 58, height: 438 }],
  ['ending where a button at the right ends', button(352, 60), 300, { width: 384, alignItems: 'flex-end' }],
  ['on the screen from a narrow button in the middle', button(170, 60, 20), 88, { left: 170, right: 8 }],
  ['on the screen from a button right before the middle', button(182, 60, 36), 88, { left: 182 }],
  ['as wide as a field', button(16, 60, 368), 88, { left: 16, alignItems: 'flex-start' }],
])('opens %s', (_name, anchor, height, place) => {
  expect(placeMenu(anchor, height, screen, insets).area).toMatchObject(place)
})
