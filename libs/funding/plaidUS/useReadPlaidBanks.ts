import { useStore } from 'react-redux'
import { getDepositMethods } from '@veltra/api/operations/deposits'
import type { RootState } from '@veltra/framework/state'
import { setPlaidUSDepositMethod } from '../deposits/actions'
import { PLAID_US_METHOD_NAME } from '../methodNames'
import { within } from '../within'
import { allPlaidBanksSelector } from './selectors'

/** For one request about a linked bank. */
export const BANK_TIMEOUT = 30_000

/** Gives what asks the exchange which banks are linked. It may have done what it never answered. */
export const useReadPlaidBanks = () => {
  const { dispatch, getState } = useStore<RootState>()
  return async () => {
    const { data } = await within(BANK_TIMEOUT, signal =>
      getDepositMethods({ query: { asset: 'USD' }, options: { signal } }),
    )
    dispatch(setPlaidUSDepositMethod(data.result?.find(({ name }) => name === PLAID_US_METHOD_NAME)))
    return allPlaidBanksSelector(getState())
  }
}
