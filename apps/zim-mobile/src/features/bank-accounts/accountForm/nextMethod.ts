import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'

/** The method that follows, and after the last one the first. */
export const getNextMethod = (methods: readonly WithdrawalMethod[], current?: WithdrawalMethod) => {
  const place = methods.findIndex(({ id }) => id === current?.id)
  return methods[(place + 1) % methods.length]
}

const TESTS = [
  { of: 'current', names: 'FPS', text: 'noSortCode' },
  { of: 'current', names: 'SEPA', text: 'noIban' },
  { of: 'next', names: 'SEPA', text: 'useIban' },
  { of: 'next', names: 'FPS', text: 'useSortCode' },
] as const

/** How the other method is offered: by what the user may lack for this one, or by what the other takes. */
export const getSuggestion = (methods: Record<'current' | 'next', WithdrawalMethod | undefined>) =>
  TESTS.find(({ of, names }) => methods[of]?.name.includes(names))?.text ?? 'useOtherOption'
