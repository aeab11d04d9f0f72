import type { FieldRule, WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'

interface Form {
  method?: WithdrawalMethod
  /** The account that is changed; absent for a new one. */
  address?: WithdrawalAddress
  /** All among which the exchange chooses. */
  methods: readonly WithdrawalMethod[]
}

export interface FormField {
  key: string
  rule?: FieldRule
}

/** What the account is called. */
export const DESCRIPTION = 'description'

/** The fields of the form. Whose account it is follows from the profile. A saved one may serve several methods. */
export const getFormFields = ({ method, address, methods }: Form): readonly FormField[] => {
  const rules: Record<string, FieldRule> = address
    ? Object.assign({}, ...methods.map(({ validate }) => validate))
    : (method?.validate ?? {})
  const keys = Object.keys(method?.validate ?? address?.info ?? {})
  return [DESCRIPTION, ...keys]
    .filter(key => key !== 'name_on_account')
    .map(key => ({ key, rule: key === DESCRIPTION ? undefined : rules[key] }))
}
