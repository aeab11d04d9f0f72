import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { RootState } from '@veltra/framework/state'
import { PLAID_US_METHOD_NAME } from '../methodNames'
import type { ProviderMethods } from './methodLists'

/** Changes with what the user links, unlinks or renews; nothing while it isn't known. */
export const linkedAccountsKeySelector = ({ payPal, plaidUS: { banksByStatus } }: RootState) => {
  if (!payPal.accounts && !banksByStatus) return undefined
  const banks = [...(banksByStatus?.active ?? []), ...(banksByStatus?.needs_update ?? [])]
  return [
    ...banks.map(({ item_id, status }) => `${item_id} ${status}`),
    ...(payPal.accounts ?? []).map(({ account_id, status }) => `${account_id} ${status}`),
  ]
    .toSorted()
    .join()
}

const withoutAccounts = (method: DepositMethod): DepositMethod => ({ ...method, information: undefined })

/**
 * Methods also tell which accounts are linked. Those that were asked for before that changed say nothing of it, or an account
 * that was just linked would disappear, and be linked twice.
 */
export const keepLinkedAccounts = (
  { plaid, payPal }: ProviderMethods,
  linkedBefore: string | undefined,
  state: RootState,
): ProviderMethods =>
  linkedBefore === undefined || linkedBefore === linkedAccountsKeySelector(state)
    ? { plaid, payPal }
    : {
        plaid: plaid.map(method => (method.name === PLAID_US_METHOD_NAME ? withoutAccounts(method) : method)),
        payPal: payPal.map(withoutAccounts),
      }
