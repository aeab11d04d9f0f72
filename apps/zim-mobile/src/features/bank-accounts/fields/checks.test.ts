import { expect, it } from 'vitest'
import type { FieldRule } from '@veltra/api/operations/fundingRecords'
import { isValid, readField, sanitizeInput } from './checks'

const check = (value: string, validation: FieldRule, step = 'account') => isValid({ value, validation, step })

it.each<[FieldRule, string, boolean]>([
  [{ type: 'IBAN' }, 'DE89 3704 0044 0532 0130 00', true],
  [{ type: 'IBAN' }, 'de89370400440532013000', false],
  [{ type: 'IBAN' }, 'DE88370400440532013000', false],
  [{ type: 'IBAN' }, 'XX89370400440532013000', false],
  [{ type: 'BIC' }, 'COBADEFF', true],
  [{ type: 'SWIFT' }, 'cobadeffxxx', true],
  [{ type: 'BIC' }, 'COBA DEFF', false],
  [{ type: 'BIC' }, 'COBAXXFF', false],
  [{ type: 'bankaccount-or-IBAN' }, '00 12 34', true],
  [{ type: 'bankaccount-or-IBAN' }, '00-12-34', false],
  [{ type: 'digits', min_length: 5 }, '0012', false],
  [{ type: 'digits', max_length: 0 }, '00123456789012345678901', true],
  [{ type: 'digits', min: 100 }, '99', false],
  [{ type: 'digits', min: 100 }, '100', true],
  [{ type: 'digits' }, '1e5', false],
  [{ type: 'string-regex', regex: '^\\d+$' }, 'First Bank\n123', true],
  [{ type: 'string-regex', regex: '^\\d+$' }, 'First Bank', false],
  [{ type: 'string-regex', regex: '(' }, 'First Bank', true],
  [{ type: 'string' }, '', false],
  [{ type: 'BIC', optional: true }, '', true],
])('tells for %j whether "%s" is right', (rule, value, isRight) => {
  expect(check(value, rule)).toBe(isRight)
})

it.each([
  ['123456780', true],
  ['123456781', false],
  ['12345678', false],
  ['1234567801', true],
])('checks a routing number by its sum, whatever its kind: %s', (value, isRight) => {
  expect(check(value, { type: 'string' }, 'routing')).toBe(isRight)
})

it('keeps the zeros of a number that was copied with its dashes', () => {
  expect(sanitizeInput('00-12 34_5')).toBe('0012345')
})

it('writes the codes of banks in capitals, also those of a Turkish keyboard', () => {
  expect(readField(' İngddeffxxx', { type: 'BIC' })).toBe('INGDDEFFXXX')
  expect(readField('00-123-45', { type: 'bankaccount-or-IBAN' })).toBe('0012345')
})
