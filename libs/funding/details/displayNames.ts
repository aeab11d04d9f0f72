import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'

/** What the user has called a saved address. */
export const getAddressName = ({ id }: Pick<WithdrawalAddress, 'id'>) => id

/** An address on one line. */
export const getDisplayAddress = (address: string) => address.trim()

const SHOWN_DIGITS = 4

/** The end of an account number or an IBAN, by which people know it: "•••• 4821". */
export const getDisplayAccount = (account: string) => {
  const text = account.replace(/\s/g, '')
  return text.length > SHOWN_DIGITS ? `•••• ${text.slice(-SHOWN_DIGITS)}` : text
}
