import { expect, it } from 'vitest'
import { checkPassword } from '@veltra/authentication/passwordRequirements'
import { generatePassword } from './generatePassword'
import { readActivationKey } from './readActivationKey'
import { readCode } from './readCode'
import { validateUsername } from './validateUsername'

it.each([
  ['a'.repeat(32), undefined],
  ['a'.repeat(33), ['TOO_LONG', { length: 32 }]],
  ['VeltraFan', ['BEGINS_WITH_VELTRA']],
  ['ada l', ['INVALID_CHARACTERS_SPACE']],
  ['ada!?!', ['INVALID_CHARACTERS', { invalidChars: '! ?' }]],
  ['ada l!', ['INVALID_CHARACTERS_OR_SPACE', { invalidChars: '!' }]],
])('judges the user name %s', (username, problem) => {
  expect(validateUsername(username)).toEqual(problem)
})

it('makes passwords that meet all rules, each another one', () => {
  const password = generatePassword(9, 9, 4, 3)
  expect(checkPassword(password).hasAllRequirements).toBe(true)
  const kinds = [/[A-Z]/g, /[a-z]/g, /\d/g, /[^A-Za-z\d]/g]
  expect(kinds.map(kind => password.match(kind)?.length)).toEqual([9, 9, 4, 3])
  expect(generatePassword(9, 9, 4, 3)).not.toBe(password)
  expect(generatePassword(0, 0, 0, 0)).toBe('')
})

it.each([
  ['12 34 56', '123456'],
  ['1234567', '123456'],
  ['12345a', '12345'],
  ['Code : 123 456', '123456'],
  [' pYt0xw2kq9-QmR3vZ7bN_1cd ', 'pYt0xw2kq9-QmR3vZ7bN_1cd'],
])('reads "%s" as a code', (text, code) => {
  expect(readCode(text)).toBe(code)
})

it.each([
  ['https://site.test/activate-account?key=abc', 'abc'],
  ['https://site.test/activate-account?key=abc&key=def', undefined],
  ['https://site.test/other?key=abc', undefined],
])('finds the key in %s', (url, key) => {
  expect(readActivationKey(url)).toBe(key)
})
