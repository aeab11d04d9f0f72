import { isValidBIC, isValidIBAN } from 'ibantools'
import type { FieldRule } from '@veltra/api/operations/fundingRecords'

/** Whether a text is as long as its field allows. A bound of 0 is none. */
export const isLengthValid = (value: string, rule?: FieldRule) => {
  if (!rule || (rule.optional && value === '')) return true
  if (rule.min_length && value.length < rule.min_length) return false
  if (rule.max_length && value.length > rule.max_length) return false
  return value !== ''
}

/** People write an IBAN in groups of four. */
export const sanitizeIban = (value: string) => value.replace(/\s/g, '')

/** Leaves only letters and digits of a number that was copied with its dashes and blanks. */
export const sanitizeInput = (value: string) => value.replace(/[^A-Za-z\d]/g, '')

/** These have no small letters, and a Turkish keyboard makes another letter of a small "i". */
const toCapitals = (text: string) => text.trim().replace(/[ıİ]/g, 'I').toUpperCase()

const READERS: Readonly<Record<string, ((text: string) => string) | undefined>> = {
  // Banks write a sort code as "12-34-56", and some an account's number like that, too.
  digits: sanitizeInput,
  'bankaccount-or-IBAN': sanitizeInput,
  IBAN: toCapitals,
  BIC: toCapitals,
  SWIFT: toCapitals,
}

/** What a text means to the exchange. */
export const readField = (text: string, rule?: FieldRule) => READERS[rule?.type ?? '']?.(text) ?? text.trim()

const isBankAccountValid = (value: string) => /^[A-Za-z\d]+$/.test(sanitizeIban(value))

const isDigitsValid = (value: string, { min = -Infinity, max = Infinity }: FieldRule) =>
  /^\d*$/.test(value) && Number(value) >= min && Number(value) <= max

const ROUTING_WEIGHTS = [3, 7, 1, 3, 7, 1, 3, 7, 1]

const isChecksumValid = (value: string) => {
  if (!/^\d{9}/.test(value)) return false
  const sum = ROUTING_WEIGHTS.reduce((total, weight, place) => total + weight * Number(value[place]), 0)
  return sum % 10 === 0
}

/** The number by which banks in the US know each other. */
const isRoutingNumberValid = (value: string, rule: FieldRule) =>
  isDigitsValid(value, rule) && isChecksumValid(value)

const matchesPattern = (value: string, { regex }: FieldRule) => {
  if (!regex) return true
  try {
    return new RegExp(regex, 'm').test(value)
  } catch {
    // Phones don't know all that the exchange may write; it checks the account itself.
    return true
  }
}

type Check = (value: string, rule: FieldRule) => boolean

/** By the kind of the field. Any other takes every text. */
const CHECKS: Readonly<Record<string, Check | undefined>> = {
  'bankaccount-or-IBAN': isBankAccountValid,
  IBAN: value => isValidIBAN(sanitizeIban(value)),
  BIC: value => isValidBIC(value),
  SWIFT: value => isValidBIC(value),
  digits: isDigitsValid,
  'string-regex': matchesPattern,
}

export interface CheckedField {
  value: string
  /** What the method asks of the field. */
  validation?: FieldRule
  /** The field's key. */
  step: string
}

/** Whether a field holds what its method wants, as far as the app can tell. */
export const isValid = ({ value, validation, step }: CheckedField) => {
  if (!validation) return true
  if (!isLengthValid(value, validation)) return false
  // What may be left out has no form to keep.
  if (value === '') return true
  const check = step === 'routing' ? isRoutingNumberValid : CHECKS[validation.type ?? '']
  return check?.(value, validation) ?? true
}
