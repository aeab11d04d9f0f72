/*
 * Checks both ways to use the check box: with a handler of its own, and as a mere picture within a
 * row that takes the presses.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { Checkbox } from '.'
import { Touchable } from '../touchable'

it('reports its new state, for a press as for the space bar', () => {
  const onPress = vi.fn()
  render(<Checkbox selected onPress={onPress} accessibilityLabel="Accept terms" />)
  const box = screen.getByRole('checkbox', { name: 'Accept terms', checked: true })
  fireEvent.click(box)
  fireEvent.keyDown(box, { key: ' ' })
  // Both calls report false, since the box keeps no state and the test never passes it a new
  // value.
  expect(onPress.mock.calls).toEqual([[false], [false]])
})

it('leaves presses and its state to the row around it, where that takes them', () => {
  const onRowPress = vi.fn()
  render(
    <Touchable onPress={onRowPress} accessibilityRole="checkbox" accessibilityState={{ checked: true }}>
      <Checkbox selected />
    </Touchable>,
  )
  // This throws if it finds several matches, so it also shows that the inner box doesn't announce
  // itself as a second check box.
  const row = screen.getByRole('checkbox', { checked: true })
  fireEvent.click(row.firstElementChild!)
  expect(onRowPress).toHaveBeenCalledOnce()
})
