import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { DirectFundingAccount, PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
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

interface LinkedAccounts {
  plaid_banks_info?: readonly PlaidBank[]
  miscellaneous?: { accounts?: readonly DirectFundingAccount[] }
}

const getLinkedIds = ({ information }: DepositMethod) => {
  const { plaid_banks_info = [], miscellaneous } = (information?.[0] ?? {}) as LinkedAccounts
  return [
    ...plaid_banks_info.map(({ item_id }) => item_id),
    ...(miscellaneous?.accounts ?? []).map(({ account_id }) => account_id),
  ]
}

const withoutAccounts = (method: DepositMethod): DepositMethod => ({ ...method, information: undefined })

interface Before {
  linkedBefore: string | undefined
  /** Ids of what the user had unlinked a moment before the answer. */
  removed: Readonly<Record<string, true>>
}

/**
 * Methods also tell which accounts are linked. Those that were asked for before that changed say nothing of it, or an account
 * that was just linked would disappear, and be linked twice. Nor do those that still name an account that was removed.
 */
export const keepLinkedAccounts = (
  { plaid, payPal }: ProviderMethods,
  { linkedBefore, removed }: Before,
  state: RootState,
): ProviderMethods => {
  const haveChanged = linkedBefore !== undefined && linkedBefore !== linkedAccountsKeySelector(state)
  const keep = (method: DepositMethod) =>
    haveChanged || getLinkedIds(method).some(id => removed[id]) ? withoutAccounts(method) : method
  return {
    plaid: plaid.map(method => (method.name === PLAID_US_METHOD_NAME ? keep(method) : method)),
    payPal: payPal.map(keep),
  }
}
