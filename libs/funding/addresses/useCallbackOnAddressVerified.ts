import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { toCome } from '@veltra/framework/toCome'

export interface AwaitedAddress {
  assetId: string
  addressId: string
  /** As it is known so far. */
  address?: WithdrawalAddress
  /** What an edited address is to become. */
  addressText?: string
  tagOrMemo?: string
  isEditing?: boolean
}

/** Follows an address until the user has confirmed it, and then calls once with it. Gives the address as it stands. */
export const useCallbackOnAddressVerified: (
  onVerified: (address: WithdrawalAddress) => void,
  awaited: AwaitedAddress,
) => WithdrawalAddress | undefined = toCome(
  'Addresses that are followed',
  (_onVerified, { address }) => address,
)
