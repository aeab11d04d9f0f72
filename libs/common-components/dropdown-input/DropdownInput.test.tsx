/*
 * Checks when the options appear, how a press or the keyboard chooses one, and what closes them.
 * The rows are awaited both when they come and when they go, rather than expected at once.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { DropdownInput } from '.'

const OPTIONS = [
  { label: 'France', value: 'FR' },
  { label: 'Finland', secondaryLabel: '+358', value: 'FI' },
]

/**
 * Makes sure that no option shows before the focus, so what the tests find later comes from
 * focusing the field.
 */
const open = () => {
  const onSelect = vi.fn()
  render(<DropdownInput label="Country" options={OPTIONS} onSelect={onSelect} />)
  const field = screen.getByLabelText<HTMLInputElement>('Country')
  expect(screen.queryByText('France')).toBeNull()
  field.focus()
  return { field, onSelect }
}

it('offers its options while it has the focus, and reports the one pressed', async () => {
  const { onSelect } = open()
  fireEvent.click(await screen.findByText('Finland'))
  expect(onSelect).toHaveBeenCalledExactlyOnceWith('FI')
  await vi.waitFor(() => expect(screen.queryByText('Finland')).toBeNull())
})

it('lets the arrow keys move among the options and Enter take one', async () => {
  const { field, onSelect } = open()
  await screen.findByText('France')
  // The active index starts at -1 and goes to 0, 1 and back to 0, so Enter takes France.
  for (const key of ['ArrowDown', 'ArrowDown', 'ArrowUp', 'Enter']) fireEvent.keyDown(field, { key })
  expect(onSelect).toHaveBeenCalledExactlyOnceWith('FR')
})

it('closes on Escape until the user types on, and lets Tab pass its options', async () => {
  const { field } = open()
  await screen.findByText('France')
  expect(screen.getAllByRole('option').map(option => option.tabIndex)).toEqual([-1, -1])
  fireEvent.keyDown(field, { key: 'Escape' })
  await vi.waitFor(() => expect(screen.queryByText('France')).toBeNull())
  // Escape has left the focus in the field, so it is the typing, not another focus event, that
  // opens the menu again.
  fireEvent.change(field, { target: { value: 'F' } })
  await screen.findByText('France')
})
