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

/** By which the other side knows whose money it is: many share one address. */
export const getTag = ({ info }: Pick<WithdrawalAddress, 'info'>) => String(info.tag || info.memo || '')

/** Stellar calls it a memo, whatever the exchange does. */
const COINS_WITH_MEMOS: readonly (string | undefined)[] = ['XLM']

export const isTagCalledMemo = (asset: string | undefined, fields: object = {}) =>
  COINS_WITH_MEMOS.includes(asset) || !('tag' in fields)

/** Whether the user has saved this address already, for the same method and with the same tag. */
export const isAddressDuplicate = (
  addresses: readonly WithdrawalAddress[],
  method: Pick<WithdrawalMethod, 'name'> | undefined,
  address: string,
  tagOrMemo = '',
) =>
  addresses.some(
    saved =>
      saved.method === method?.name &&
      String(saved.info.address ?? '').toLowerCase() === address.toLowerCase() &&
      getTag(saved) === tagOrMemo,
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
