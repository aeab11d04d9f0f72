/*
 * Checks the input components in a DOM: where the label stands, what becomes of refused, invisible
 * and natively written text, what a password field gives away, and how focus, errors and corners
 * behave. The label's place is read from its font size, and the corners are compared as strings of
 * four letters.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { createRef, useState } from 'react'
import { expect, it } from 'vitest'
import type { GroupPosition } from '../groupPosition'
import { borderRadius } from '../tokens/metrics'
import {
  PasswordInput,
  SearchInput,
  TextInput,
  useZimBorderStyle,
  type InputRef,
  type TextInputProps,
} from '.'

/**
 * Plays a caller that accepts each change; `initial` sets only the first value.
 */
const Controlled = ({ value: initial, ...props }: TextInputProps) => {
  const [value, setValue] = useState(initial)
  return <TextInput {...props} value={value} onChange={setValue} />
}

/**
 * Reads the inline style that the web label writes itself; `12px` becomes 12, the size that counts
 * as raised.
 */
const isRaised = (label: string) => parseFloat(screen.getByText(label).style.fontSize) === 12

it('raises the label while the field has the focus, a text or a placeholder', () => {
  render(<Controlled label="Price" value="" />)
  const input = screen.getByLabelText<HTMLInputElement>('Price')
  expect(isRaised('Price')).toBe(false)
  fireEvent.focus(input)
  expect(isRaised('Price')).toBe(true)
  fireEvent.blur(input)
  expect(isRaised('Price')).toBe(false)
  // Comes without a focus, so the text alone has to raise the label.
  fireEvent.change(input, { target: { value: '5' } })
  expect(isRaised('Price')).toBe(true)

  // Neither focus nor text here: the placeholder alone raises the label, which would otherwise
  // stand on it.
  render(<TextInput label="Code" placeholder="XXX" />)
  expect(isRaised('Code')).toBe(true)
})

it('lowers the label again when the caller refused what was typed', () => {
  // `value` stays empty whatever is typed, so after the blur nothing is left to hold the label up.
  render(<TextInput label="Price" value="" onChange={() => undefined} />)
  const input = screen.getByLabelText<HTMLInputElement>('Price')
  fireEvent.focus(input)
  fireEvent.change(input, { target: { value: 'x' } })
  fireEvent.blur(input)
  expect([input.value, isRaised('Price')]).toEqual(['', false])
})

it('leaves out what nobody sees in a copied text', () => {
  render(<Controlled label="E-mail" value="" />)
  const input = screen.getByLabelText<HTMLInputElement>('E-mail')
  // A zero width space in front and a direction mark at the end, both among the characters that
  // `SteadyInput` drops by default.
  fireEvent.change(input, { target: { value: '\u200bclaire@mail.test\u202c' } })
  expect(input.value).toBe('claire@mail.test')
})

it('shows and keeps what is written past React, until the next value', () => {
  const ref = createRef<InputRef>()
  const { rerender } = render(<TextInput ref={ref} label="Amount" value="1" />)
  const input = screen.getByLabelText<HTMLInputElement>('Amount')
  expect(ref.current?.getValue()).toBe('1')
  ref.current?.setNativeProps({ text: '12.5' })
  // Renders again with the same `value` but another prop, which must not bring back the 1.
  rerender(<TextInput ref={ref} label="Amount" value="1" disabled />)
  expect([input.value, ref.current?.getValue(), isRaised('Amount')]).toEqual(['12.5', '12.5', true])
  // Empties only what shows: `getValue` still gives 12.5 afterwards, until a new `value` comes.
  ref.current?.clear()
  fireEvent.focus(input)
  expect([input.value, ref.current?.getValue()]).toEqual(['', '12.5'])
  // A `value` other than the last one replaces both the shown and the kept text.
  rerender(<TextInput ref={ref} label="Amount" value="3" />)
  expect([input.value, ref.current?.getValue()]).toEqual(['3', '3'])
})

it('never tells a password to screen readers, nor to whoever reads the page or checks its spelling', () => {
  const { container } = render(<PasswordInput value="sunny-42" showPasswordAccessibilityLabel="Show" />)
  const input = container.querySelector('input')
  expect(input?.type).toBe('password')
  expect(input?.getAttribute('aria-label') ?? '').not.toContain('sunny')
  // Neither `visible` nor a handler is given, so the field's own state has to make the switch.
  fireEvent.click(screen.getByRole('button', { name: 'Show' }))
  expect(input?.type).toBe('text')
  expect(input?.getAttribute('spellcheck')).toBe('false')
  expect(input?.getAttribute('aria-label') ?? '').not.toContain('sunny')
})

it('shows an error text, and none for a mere mark', () => {
  const { rerender } = render(<TextInput error="Too low" />)
  expect(screen.queryByText('Too low')).not.toBeNull()
  // `true` is a mark, and must not be printed as a word.
  rerender(<TextInput error />)
  expect(screen.queryByText('true')).toBeNull()
})

it('keeps the focus after Enter, so that a refused text can be corrected', async () => {
  render(<TextInput label="Code" />)
  const input = screen.getByLabelText('Code')
  input.focus()
  fireEvent.keyDown(input, { key: 'Enter' })
  // Lets a timer turn pass, so that a blur put off until after the key event would be noticed.
  await new Promise(done => setTimeout(done))
  expect(document.activeElement).toBe(input)
})

it('empties a search, reports it, and waits for another one', () => {
  const texts: string[] = []
  render(<SearchInput value="btc" placeholder="Search" onChange={text => texts.push(text)} />)
  const clear = screen.getByRole('button')
  // The button has the focus first, so the last check proves that clearing moves it to the input.
  clear.focus()
  fireEvent.click(clear)
  // The caller still passes `btc`, yet the field shows its own emptied text.
  const input = screen.getByPlaceholderText<HTMLInputElement>('Search')
  expect([input.value, texts, document.activeElement]).toEqual(['', [''], input])
})

// The columns are the place among stacked fields, the place in a row, whether an error box
// follows, and the corners in the order top left, top right, bottom left, bottom right. A corner
// is rounded (`R`) only if it is an outer one in both directions: `first` with `first` leaves just
// the top left. An error box takes away the bottom ones.
it.each<[GroupPosition | undefined, GroupPosition | undefined, boolean, string]>([
  ['first', 'first', false, 'Rrrr'],
  ['first', undefined, false, 'RRrr'],
  ['last', 'last', false, 'rrrR'],
  ['last', 'single', false, 'rrRR'],
  ['last', undefined, true, 'rrrr'],
  ['middle', undefined, false, 'rrrr'],
  [undefined, 'first', false, 'RrRr'],
  [undefined, 'middle', true, 'rrrr'],
  ['single', 'single', false, 'RRRR'],
  [undefined, 'last', true, 'rRrr'],
  [undefined, undefined, true, 'RRrr'],
])('rounds the outer corners: %s, %s, error %s', (position, horizontalPosition, hasErrorBox, corners) => {
  // Relies on the order in which the style lists its corners; another order there would break the
  // strings.
  const radii = Object.values(useZimBorderStyle(borderRadius[5], hasErrorBox, position, horizontalPosition))
  expect(radii.map(radius => (radius === borderRadius[5] ? 'R' : 'r')).join('')).toBe(corners)
})
