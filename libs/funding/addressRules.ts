import type { FieldRule } from '@veltra/api/operations/fundingRecords'

const isLeftOut = (text: string, rule?: FieldRule) => !rule || (rule.optional === true && text === '')

/** Whether an address, a tag or a memo is as long as its method wants it. A bound of 0 is none. */
export const isAddressLengthValid = (text: string, rule?: FieldRule) =>
  isLeftOut(text, rule) ||
  (text.length >= (rule?.min_length || 1) && text.length <= (rule?.max_length || Number.POSITIVE_INFINITY))

const createPattern = (source: string) => {
  try {
    return new RegExp(source)
  } catch {
    // Phones don't know all that the exchange may write; it checks the address itself.
    return undefined
  }
}

/** Whether it has the form that its method wants. */
export const isAddressValid = (text: string, rule?: FieldRule) => {
  if (isLeftOut(text, rule)) return true
  if (rule?.type === 'digits' && !/^\d+$/.test(text)) return false
  return !rule?.regex || (createPattern(rule.regex)?.test(text) ?? true)
}
