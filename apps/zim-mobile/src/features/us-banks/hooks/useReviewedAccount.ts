import { useState } from 'react'
import { useSelector } from 'react-redux'
import { activePlaidBanksSelector, selectedBankAccountSelector } from '@veltra/funding/plaidUS/selectors'

/** The account that was chosen when the review opened. No other one pays, whatever is loaded meanwhile. */
export const useReviewedAccount = () => {
  const [reviewed] = useState(useSelector(selectedBankAccountSelector))
  const banks = useSelector(activePlaidBanksSelector)
  /** No money comes from a bank that wants a new sign-in. */
  const isLinked = banks.some(
    ({ item_id, accounts }) =>
      item_id === reviewed?.bank.item_id &&
      accounts.some(({ account_id }) => account_id === reviewed.account.account_id),
  )
  return { ...reviewed, isLinked }
}
