import type { FieldRule } from '@veltra/api/operations/fundingRecords'

/** Banks write these in capitals. */
const IN_CAPITALS = ['IBAN', 'BIC', 'SWIFT', 'bankaccount-or-IBAN']

/** How the keyboard helps with a field: it never changes what is typed. */
export const getTyping = ({ type = '' }: FieldRule = {}) =>
  ({
    autoCorrect: false,
    spellCheck: false,
    autoCapitalize: IN_CAPITALS.includes(type) ? 'characters' : 'sentences',
  }) as const

export type Typing = ReturnType<typeof getTyping>
