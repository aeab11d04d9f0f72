import { useMutationState } from '@tanstack/react-query'
import type { DepositAddress } from '@veltra/api/operations/fundingRecords'
import { legacyToModernAsset } from '../methods/methodRecord'

/** The exchange may list an address only some time after it has made it. */
const LISTED_AFTER = 60_000

export interface AddressCreation {
  variables?: { payload: { asset: string; method: string } }
  data?: { result: DepositAddress }
  /** Milliseconds since the epoch. */
  submittedAt: number
}

/** The addresses that this device has had made a short while ago. */
export const useAddressCreations = () =>
  useMutationState({
    filters: { mutationKey: ['createDepositAddress'], status: 'success' },
    select: ({ state }) => state as AddressCreation,
  })

interface AddressList {
  /** The common name. */
  asset: string
  method: string
  /** When the list has come, in milliseconds since the epoch; 0 if it hasn't. */
  listedAt: number
}

/** The list with the new addresses that it still lacks, the latest first. */
export const addCreatedAddresses = (
  listed: readonly Partial<DepositAddress>[] | undefined,
  creations: readonly AddressCreation[],
  { asset, method, listedAt }: AddressList,
) => {
  const unlisted = creations
    .filter(
      ({ variables, submittedAt }) =>
        variables?.payload.method === method &&
        legacyToModernAsset(variables.payload.asset) === asset &&
        listedAt < submittedAt + LISTED_AFTER,
    )
    .flatMap(({ data }) => (data ? { ...data.result, is_new: true } : []))
    .filter(({ address }) => !listed?.some(known => known.address === address))
    .reverse()
  return unlisted.length > 0 ? [...unlisted, ...(listed ?? [])] : listed
}
