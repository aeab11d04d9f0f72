/*
 * Checks both password-capable fields by what a user sees in the DOM and by what their handles
 * return. The first three tests cover `Input`: transformed text, text kept across renders, and the
 * eye. The last one drives `InputToTextInput` through its handle and then through its button.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, it, vi } from 'vitest'
import { Input, InputToTextInput, type InputHandle } from '.'

const getField = (label: string) => screen.getByLabelText<HTMLInputElement>(label)
const type = (label: string, value: string) => fireEvent.change(getField(label), { target: { value } })

it('shows and reports what the transform makes of each text', () => {
  const onChangeText = vi.fn()
  render(
    <Input label="Code" transformOnChangeText={text => text.toUpperCase()} onChangeText={onChangeText} />,
  )
  // The change event sets the whole text at once, so one report is expected, and it carries the
  // transformed text.
  type('Code', 'abc')
  expect(getField('Code').value).toBe('ABC')
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('ABC')
})

it('keeps what the user typed until the caller gives another value', () => {
  const { rerender } = render(<Input label="City" initialValue="Bonn" />)
  type('City', 'Berlin')
  // The same `initialValue` with no `value` is no change, so the typed text stays. Going from no
  // `value` to `Paris` is one, and replaces it.
  rerender(<Input label="City" initialValue="Bonn" />)
  expect(getField('City').value).toBe('Berlin')
  rerender(<Input label="City" value="Paris" />)
  expect(getField('City').value).toBe('Paris')
})

it('hides a password until its eye is pressed, and never hands it out', () => {
  const ref = createRef<InputHandle>()
  const { rerender } = render(<Input ref={ref} label="Password" secureTextEntry value="sunny" />)
  expect(getField('Password').type).toBe('password')
  fireEvent.click(screen.getByRole('button'))
  expect(getField('Password').type).toBe('text')
  // The handle answers with an empty text even while the field shows `sunny`.
  expect(ref.current?.getValue()).toBe('')
  // The spinner takes the place of the eye, so no button is left.
  rerender(<Input label="Password" secureTextEntry isLoading value="sunny" />)
  expect(screen.queryByRole('button')).toBeNull()
})

it('lets the caller reveal a password in the field of the design system', () => {
  const ref = createRef<InputHandle>()
  render(<InputToTextInput ref={ref} label="Password" secureTextEntry value="made-up-42" />)
  expect(getField('Password').type).toBe('password')
  // The handle sets state from outside an event, so `act` has to flush it before the next check.
  act(() => ref.current?.useSecureEntry(false))
  expect(getField('Password').type).toBe('text')
  fireEvent.click(screen.getByRole('button'))
  expect(getField('Password').type).toBe('password')
})
