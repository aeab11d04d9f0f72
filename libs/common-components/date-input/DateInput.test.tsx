/*
 * Presses the field as a user would, then checks the date at which the dialog opens and when a
 * date is reported. Translations are replaced by their keys, so the buttons are found by texts
 * such as `Inputs.confirmDate`. Months count from zero in `Date`: `new Date(2008, 1, 29)` is 29
 * February.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { DateInput, type DateInputProps } from '.'

vi.mock('react-redux', () => ({ useSelector: () => 'en-US' }))
vi.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }))

const FIRST = new Date(1950, 0, 1)
const LAST = new Date(2008, 1, 29)

/**
 * The pattern matches only the start of the button's name, because a date is added to it when
 * there is one: with the mocked translation it reads "Born, DATE_MED".
 */
const open = (props: Partial<DateInputProps>) => {
  const onChange = vi.fn()
  render(<DateInput label="Born" onChange={onChange} {...props} />)
  fireEvent.click(screen.getByRole('button', { name: /^Born/ }))
  return {
    onChange,
    picker: screen.getByLabelText<HTMLInputElement>('Born', { selector: 'input[type=date]' }),
  }
}

it.each([
  ['the date chosen', { date: new Date(1994, 4, 17), maxDate: LAST }, '1994-05-17'],
  ['else the latest one', { maxDate: LAST, initialDate: FIRST }, '2008-02-29'],
  ['else the one to start with', { initialDate: FIRST }, '1950-01-01'],
])('opens at %s', (_, props, day) => {
  expect(open(props).picker.value).toBe(day)
})

it('reports a date only when it is confirmed', () => {
  const { picker, onChange } = open({ minDate: FIRST, maxDate: LAST })
  fireEvent.change(picker, { target: { value: '2001-10-03' } })
  fireEvent.click(screen.getByText('Inputs.cancelDate'))
  expect(onChange).not.toHaveBeenCalled()

  fireEvent.click(screen.getByRole('button', { name: /^Born/ }))
  const again = screen.getByLabelText('Born', { selector: 'input[type=date]' })
  // Lies after `LAST`, so confirming it reports nothing. The dialog stays open, which lets the
  // next lines go on with the same input.
  fireEvent.change(again, { target: { value: '2030-01-01' } })
  fireEvent.click(screen.getByText('Inputs.confirmDate'))
  expect(onChange).not.toHaveBeenCalled()
  fireEvent.change(again, { target: { value: '2001-10-03' } })
  fireEvent.click(screen.getByText('Inputs.confirmDate'))
  expect(onChange).toHaveBeenCalledExactlyOnceWith(new Date(2001, 9, 3))
})

it('takes the date with Enter, but not while the key that opened the dialog is still held', () => {
  const { picker, onChange } = open({ date: new Date(1994, 4, 17) })
  // Browsers set `repeat` on the further events of a key held down; only a fresh press may
  // confirm.
  fireEvent.keyDown(picker, { key: 'Enter', repeat: true })
  expect(onChange).not.toHaveBeenCalled()
  fireEvent.keyDown(picker, { key: 'Enter' })
  expect(onChange).toHaveBeenCalledExactlyOnceWith(new Date(1994, 4, 17))
})
