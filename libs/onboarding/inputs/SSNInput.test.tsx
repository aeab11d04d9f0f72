/*
 * Checks what the partial number field keeps of a typed or pasted text, with a small parent that
 * holds the value.
 */
import { fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it } from 'vitest'
import { renderScreen } from '@veltra/testing/renderScreen'
import { SSNInput } from './SSNInput'

const Field = () => {
  const [value, setValue] = useState('')
  return <SSNInput isPartial label="SSN" value={value} onChangeText={setValue} />
}

// Nine digits count as a whole number, so the end is kept; of five the first four stay; the letter
// is dropped.
it.each([
  ['123-45-6789', '6789'],
  ['12345', '1234'],
  ['12a', '12'],
])('takes the last four digits out of a whole number, and no more than four: %s', async (text, digits) => {
  renderScreen(Field)
  const field = await screen.findByLabelText<HTMLInputElement>('SSN')
  fireEvent.change(field, { target: { value: text } })
  expect(field.value).toBe(digits)
})
