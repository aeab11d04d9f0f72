/*
 * Checks in a DOM how a row treats presses, its disabled state and its selection. The rows are
 * pressable, since without `onPress` a row is a plain view.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ListItem, type ListItemProps } from '.'

/**
 * The switch has the same words as the label, but as an accessibility label, so a search by text
 * finds the label alone.
 */
const Row = (props: Partial<ListItemProps>) => (
  <ListItem testID="row" {...props}>
    <ListItem.Left>
      <ListItem.LeftPrimaryLabel>Price alerts</ListItem.LeftPrimaryLabel>
    </ListItem.Left>
    <ListItem.Right>
      <ListItem.Switch accessibilityLabel="Price alerts" />
    </ListItem.Right>
  </ListItem>
)

it('stops presses and dims all that it holds while it is disabled', () => {
  const onPress = vi.fn()
  const { rerender } = render(<Row onPress={onPress} />)
  const label = screen.getByText('Price alerts')
  // Kept as a string from before the row is disabled, to compare with later.
  const color = getComputedStyle(label).color
  fireEvent.click(screen.getByTestId('row'))
  expect(onPress).toHaveBeenCalledOnce()

  rerender(<Row onPress={onPress} disabled />)
  fireEvent.click(screen.getByTestId('row'))
  // Still the one call from before: the second click has added none.
  expect(onPress).toHaveBeenCalledOnce()
  expect(screen.getByRole('switch').ariaDisabled).toBe('true')
  // The label is looked up again because a row that stops being pressable gets another root
  // element, and React then mounts its contents anew.
  expect(getComputedStyle(screen.getByText('Price alerts')).color).not.toBe(color)
})

it('flips its switch without being pressed itself', () => {
  const onPress = vi.fn()
  render(<Row onPress={onPress} />)
  fireEvent.click(screen.getByRole('switch'))
  expect(onPress).not.toHaveBeenCalled()
})

it('tells browsers which of several rows is the chosen one', () => {
  const rows = [true, false, undefined].map((selected, index) => (
    <ListItem key={index} onPress={vi.fn()} selected={selected}>
      <ListItem.LeftPrimaryLabel>Euro</ListItem.LeftPrimaryLabel>
    </ListItem>
  ))
  render(rows)
  // A row that is not chosen and one that knows no selection look alike here: neither has the
  // attribute.
  expect(screen.getAllByRole('button').map(row => row.ariaCurrent)).toEqual(['true', null, null])
})
