/*
 * Checks where the caret ends up after an edit, with a bar in the text to mark it. `read` takes
 * the bar out, the caret functions work on the result, and `mark` puts the bar back for the
 * comparison.
 */
import { expect, it } from 'vitest'
import { applyMask } from './mask'
import { completeDeletion, followCaret, transformTyping, type Typing } from './typing'

/** A bar marks the caret. */
const read = (marked: string): Typing => ({ text: marked.replace('|', ''), caret: marked.indexOf('|') })
const mark = ({ text, caret }: Typing) => `${text.slice(0, caret)}|${text.slice(caret)}`

const toSsn = (text: string) => applyMask(text, { mask: '999 - 99 - 9999' })

it.each([
  ['a digit taken from a full number', '1|3 - 45 - 6789', '1|34 - 56 - 789'],
  ['a digit put into it', '129|3 - 45 - 6789', '129| - 34 - 5678'],
  ['the first digit of the next group', '1234| - 56 - 789', '123 - 4|5 - 6789'],
  ['a letter', '12x|3 - 45 - 6789', '12|3 - 45 - 6789'],
  ['a deletion that took but a blank', '123 -|45 - 6789', '12|4 - 56 - 789'],
  ['one with the other key', '123|- 45 - 6789', '123| - 56 - 789', true],
])('keeps the caret where a masked number is corrected: %s', (_name, typed, shown, isForward = false) => {
  // Needs the raw text, before the transform puts the separators back. From '123 -|45 - 6789' it
  // takes the hyphen, the blank and then the 3, so the caret goes from 5 to 2.
  const typing = completeDeletion(read(typed), {
    before: '123 - 45 - 6789',
    isForward,
    transform: toSsn,
  })
  expect(mark(transformTyping(typing, toSsn))).toBe(shown)
})

it.each([
  ['refuses a letter', '123x|45', '12345', '123|45'],
  ['cuts the end off', '9|12345', '91234', '9|1234'],
  ['groups the digits', '12345|67', '1,234,567', '1,234,5|67'],
  ['empties the field', '12|3', '', '|'],
])('keeps the caret where the user writes when the caller %s', (_name, typed, shown, expected) => {
  // For '12345|67' shown as '1,234,567', two characters stay behind the caret, which gives 9 - 2 =
  // 7.
  expect(mark({ text: shown, caret: followCaret(read(typed), shown) })).toBe(expected)
})
