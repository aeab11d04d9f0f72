import { useStore } from 'react-redux'
import { getDepositMethods } from '@veltra/api/operations/deposits'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import type { RootState } from '@veltra/framework/state'
import { setPlaidUSDepositMethod } from '../deposits/actions'
import { linkedAccountsKeySelector } from '../deposits/linkedAccounts'
import { PLAID_US_METHOD_NAME } from '../methodNames'
import { allPlaidBanksSelector } from './selectors'

/** For one request about a linked bank. */
export const BANK_REQUEST = { timeout: 30_000 }

/** Gives what asks the exchange which banks are linked. It may have done what it never answered. */
export const useReadPlaidBanks = () => {
  const { dispatch, getState } = useStore<RootState>()
  const read = async (): Promise<readonly PlaidBank[]> => {
    const linkedBefore = linkedAccountsKeySelector(getState())
    const { data } = await getDepositMethods({ query: { asset: 'USD' }, options: BANK_REQUEST })
    // Another bank has been linked meanwhile, of which this answer may not know.
    if (linkedBefore !== linkedAccountsKeySelector(getState())) return read()
    dispatch(setPlaidUSDepositMethod(data.result?.find(({ name }) => name === PLAID_US_METHOD_NAME)))
    return allPlaidBanksSelector(getState())
  }
  return read
}
