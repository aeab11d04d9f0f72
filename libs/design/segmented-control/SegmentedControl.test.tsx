/*
 * Renders the control, clicks options found by their radio role and label, and checks which ids
 * reach the callback.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { SegmentedControl } from './SegmentedControl'

/**
 * Swap alone sets its own `disabled`. That explicit false has to win when the whole control is
 * disabled.
 */
const items = [
  { id: 'buy', label: 'Buy' },
  { id: 'sell', label: 'Sell' },
  { id: 'swap', label: 'Swap', disabled: false },
]
const press = (name: string) => fireEvent.click(screen.getByRole('radio', { name }))

it('reports another option, and nothing for the selected one', () => {
  const onChange = vi.fn()
  render(<SegmentedControl items={items} value="buy" onChange={onChange} />)
  press('Buy')
  expect(onChange).not.toHaveBeenCalled()
  press('Sell')
  expect(onChange.mock.calls).toEqual([['sell']])
})

it('disables the options that say nothing else', () => {
  const onChange = vi.fn()
  render(<SegmentedControl items={items} value="buy" onChange={onChange} disabled />)
  press('Sell')
  press('Swap')
  expect(onChange.mock.calls).toEqual([['swap']])
})
