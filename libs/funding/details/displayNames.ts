import type { WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'

/** What the user has called a saved address. */
export const getAddressName = ({ id }: Pick<WithdrawalAddress, 'id'>) => id

/** An address on one line. */
export const getDisplayAddress = (address: string) => address.replace(/\s+/g, '')

const SHOWN_DIGITS = 4

/** The end of an account number or an IBAN, by which people know it: "•••• 4821". */
export const getDisplayAccount = (account: string) => {
  const text = account.replace(/\s/g, '')
  return text.length > SHOWN_DIGITS ? `•••• ${text.slice(-SHOWN_DIGITS)}` : text
}

/** Whether the user has saved this address already, for the same method. */
export const isAddressDuplicate = (
  addresses: readonly WithdrawalAddress[],
  method: Pick<WithdrawalMethod, 'name'> | undefined,
  address: string,
) =>
  addresses.some(
    saved =>
      saved.method === method?.name &&
      String(saved.info.address ?? '').toLowerCase() === address.toLowerCase(),
  )

type NamesByAsset = Readonly<Record<string, Readonly<Record<string, string>> | undefined>>

/** How a method is called in the app: by the remote configuration if it has a name for it, or as the exchange shows it. */
export const renameFundingMethod = (
  name: string,
  assetId: string,
  network: string | undefined,
  displayName: string,
  mapper: NamesByAsset = {},
) => {
  const names = mapper[assetId]
  return names?.[name] ?? (network && names?.[network]) ?? (displayName || name)
}

/**
 * What a wallet reads from the code of a deposit address. It names no coin: many wallets take that for the coin's own
 * network, and the deposit may come over another one.
 */
export const createCryptoAddressQRContent = (address: string, tagOrMemo?: string) =>
  tagOrMemo ? `${address}?dt=${encodeURIComponent(tagOrMemo)}` : address
