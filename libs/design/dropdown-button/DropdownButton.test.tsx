/*
 * Checks which text the dropdown button shows for a given value and label, and that taking a pill
 * away reports the remaining choice while the menu stays shut.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { DropdownButton } from '.'

/**
 * The entry with the empty label can be chosen and yet has nothing to show, which the last case
 * below relies on.
 */
const items = [
  { id: 'limit', label: 'Limit' },
  { id: 'market', label: 'Market' },
  { id: 'none', label: '' },
]

it.each([
  ['the chosen entry', { value: 'limit' }, 'Limit'],
  ['a label of its own for it', { value: 'limit', label: 'Lmt' }, 'Lmt'],
  ['the placeholder while nothing is chosen', { label: 'Lmt' }, 'Order type'],
  ['the placeholder for an unknown entry', { value: 'stop' }, 'Order type'],
  ['the placeholder for an entry without a label', { value: 'none' }, 'Order type'],
])('shows %s', (_name, props, text) => {
  render(<DropdownButton items={items} onChange={vi.fn()} placeholder="Order type" {...props} />)
  expect(screen.getByRole('button').textContent).toBe(text)
})

it('takes a choice back with its pill, without opening the menu', async () => {
  const [onChange, onShow] = [vi.fn(), vi.fn()]
  render(
    <DropdownButton
      multiselect
      items={items}
      value={['market', 'limit']}
      onChange={onChange}
      onShow={onShow}
    />,
  )
  // The first button is the field itself, so the rest belong to the pills. They follow the order
  // of the items, limit before market, although the value names market first.
  const pills = screen.getAllByRole('button').slice(1)
  await act(async () => void fireEvent.click(pills[0] as HTMLElement))
  expect(onChange.mock.calls).toEqual([[['market']]])
  expect(onShow).not.toHaveBeenCalled()
})
