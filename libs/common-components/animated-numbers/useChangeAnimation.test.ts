import { renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { useChangeAnimation } from './useChangeAnimation'

it('goes down in green for a rise, up in red for a fall, and keeps still in between', () => {
  const { result, rerender } = renderHook(
    ({ value, noFadeColor }) => useChangeAnimation(value, value.toFixed(1), noFadeColor),
    { initialProps: { value: 5, noFadeColor: false } },
  )
  const rise = result.current
  expect(rise.animationVerticalDirection).toBe('down')

  rerender({ value: 4, noFadeColor: false })
  const fall = result.current
  expect(fall.animationVerticalDirection).toBe('up')
  expect(fall.animateInColor).not.toBe(rise.animateInColor)

  rerender({ value: 4.01, noFadeColor: false })
  expect(result.current).toEqual(fall)

  rerender({ value: 6, noFadeColor: true })
  expect(result.current).toEqual({ ...rise, animateInColor: undefined })
})
