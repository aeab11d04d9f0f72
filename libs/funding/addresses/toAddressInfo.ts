import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import type { AddressDetails } from '../withdrawals/actions'

interface EnteredAddress {
  method?: WithdrawalMethod
  addressText: string
  tagOrMemo?: string
}

/** What was entered for an address of a coin, by the names that the exchange has for it. */
export const toAddressInfo = ({ method, addressText, tagOrMemo }: EnteredAddress): AddressDetails => ({
  address: addressText,
  ...(tagOrMemo !== undefined && {
    ...(method?.validate?.tag && { tag: tagOrMemo }),
    ...(method?.validate?.memo && { memo: tagOrMemo }),
  }),
})
