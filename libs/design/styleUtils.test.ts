/*
 * Checks how spacing props become margins or paddings. A table drives `spacingToStyle` directly,
 * and the last test goes through `useSpacingStyle` to see which calls share one style object and
 * which props are handed back.
 */
import { renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { useSpacingStyle } from './hooks'
import {
  spacingToStyle,
  type Bleed,
  type SpacingMode,
  type SpacingProps,
  type SpacingStyle,
} from './styleUtils'
import { spacing } from './tokens/metrics'

/**
 * A row holds its name, the props and the expected style, then the bleed and the mode if the case
 * needs them. Without a mode the result is a margin, so the padding row passes `undefined` as its
 * bleed just to reach the mode.
 */
const cases: [string, SpacingProps, SpacingStyle, Bleed?, SpacingMode?][] = [
  [
    'a side over its axis',
    { spacingHorizontal: 2, spacingStart: 4 },
    { marginLeft: spacing[4], marginRight: spacing[2] },
  ],
  [
    'the axis over all sides for 0',
    { spacingTop: 0, spacing: 3, spacingHorizontal: 1 },
    { marginTop: spacing[3], marginBottom: spacing[3], marginLeft: spacing[1], marginRight: spacing[1] },
  ],
  [
    'the bleed of its axis',
    { spacingVertical: 'bleed' },
    { marginTop: -8, marginBottom: -8 },
    { horizontal: 4, vertical: 8 },
  ],
  [
    'one bleed for both axes',
    { spacingTop: 'bleed', spacingEnd: 'bleed' },
    { marginTop: -6, marginRight: -6 },
    6,
  ],
  ['nothing for a bleed of no amount', { spacing: 'bleed' }, {}],
  ['padding on request', { spacingBottom: 5 }, { paddingBottom: spacing[5] }, undefined, 'padding'],
]

it.each(cases)('takes %s', (_, props, style, bleed, mode) => {
  expect(spacingToStyle(props, bleed, mode)).toEqual(style)
})

it('ignores a step that is none', () => {
  // The cast gets 11 past the type. A step without an entry in `spacing` must leave the side out
  // rather than write `undefined` to it.
  expect(spacingToStyle({ spacing: 11 as never })).toEqual({})
})

it('gives the identical style for equal spacing, apart for each side and mode', () => {
  // Each call renders the hook in a component of its own, so a memo kept inside one component
  // couldn't make two results identical.
  const styleOf = (props: SpacingProps, mode?: SpacingMode) =>
    renderHook(() => useSpacingStyle({ ...props, testID: 'x' }, undefined, mode)).result.current
  const { spacingStyle, restProps } = styleOf({ spacingTop: 3 })
  expect(restProps).toEqual({ testID: 'x' })
  // `toBe` compares the objects themselves here, whereas `toEqual` below only compares their
  // content.
  expect(styleOf({ spacingTop: 3 }).spacingStyle).toBe(spacingStyle)
  expect(styleOf({ spacingBottom: 3 }).spacingStyle).toEqual({ marginBottom: spacing[3] })
  expect(styleOf({ spacingTop: 3 }, 'padding').spacingStyle).toEqual({ paddingTop: spacing[3] })
})
