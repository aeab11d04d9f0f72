import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { getDepositAddresses } from '@veltra/api/operations/deposits'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { listWithdrawalAddresses } from '@veltra/api/operations/withdrawals'
import { queryOf } from '@veltra/api/queryOf'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { addCreatedAddresses, useAddressCreations } from '../addresses/createdAddresses'
import { FundingMode } from '../fundingMode'
import { getShouldFetchAddresses, isDepositMethod, legacyToModernAsset } from '../methods/methodRecord'
import type { FundingChoice, FundingSDKMethod } from '../methods/types'
import type { FundingSDKAddress, FundingSDKQuery } from './stores'

const WITHDRAWAL_ADDRESS_UNVERIFIED_POLLING_INTERVAL = 5000

const describeLoad = (data: unknown, { isLoading, isError, error, refetch }: FundingSDKQuery) => ({
  isLoading: !data && isLoading,
  isError: !data && isError,
  error,
  refetch,
})

/** Where the exchange receives the asset by this method. */
const useDepositAddresses = (sdkMethod?: FundingSDKMethod) => {
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const isAsked = sdkMethod !== undefined && getShouldFetchAddresses(sdkMethod)
  const { asset = '', name: method = '' } = sdkMethod ?? {}
  const query = useQuery({
    ...queryOf(getDepositAddresses, { query: { asset: getInverseCommonAssetName(asset), method } }),
    enabled: isAuthenticated && isAsked,
  })
  const creations = useAddressCreations()
  const data = useMemo((): readonly FundingSDKAddress[] | undefined => {
    if (!isAsked) return undefined
    const { method: record } = sdkMethod.models
    // The addresses of a coin come with its method, too. That there were none then doesn't say that there are none now.
    const known = sdkMethod.crypto && isDepositMethod(record) ? record.information : undefined
    const listed = query.data ?? (known?.length ? known : undefined)
    const all = addCreatedAddresses(listed, creations, { asset, method, listedAt: query.dataUpdatedAt })
    return all?.map(address => ({ ...address, asset, method }))
  }, [query.data, query.dataUpdatedAt, creations, isAsked, sdkMethod, asset, method])
  return { data, query: describeLoad(data, query) }
}

const isWaiting = ({ needs_verification }: WithdrawalAddress) => needs_verification === true

interface AddressBook extends Pick<FundingChoice, 'mode' | 'asset' | 'method'> {
  isOrchestrated: boolean
  /** All that the app offers for the asset. */
  sdkMethods?: readonly FundingSDKMethod[]
}

/** Where the user may send the asset. Followed while one of the addresses waits for the user's confirmation. */
const useWithdrawalAddresses = ({ mode, asset, method, isOrchestrated, sdkMethods }: AddressBook) => {
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const isAsked = mode === FundingMode.Withdraw && asset !== undefined
  const query = useQuery({
    ...queryOf(listWithdrawalAddresses, {
      query: {
        asset: getInverseCommonAssetName(asset),
        method,
        withdrawal_orchestration: isOrchestrated || undefined,
      },
    }),
    enabled: isAuthenticated && isAsked,
    refetchInterval: ({ state }) =>
      state.data?.result?.some(isWaiting) ? WITHDRAWAL_ADDRESS_UNVERIFIED_POLLING_INTERVAL : false,
    // The confirmation is in a mail, which people read elsewhere.
    refetchIntervalInBackground: true,
  })
  const data = useMemo((): readonly FundingSDKAddress[] | undefined => {
    if (!isAsked || !sdkMethods) return undefined
    const names = method ? [method] : sdkMethods.map(({ name }) => name)
    return query.data
      ?.filter(address => !address.method || names.includes(address.method))
      .map(address => ({ ...address, asset: legacyToModernAsset(address.asset ?? asset) }))
  }, [query.data, isAsked, asset, method, sdkMethods])
  return { data, query: describeLoad(data, query) }
}

/** The addresses that belong to the user's choice. */
export const useAddresses = (book: AddressBook, sdkMethod?: FundingSDKMethod) => {
  const own = useDepositAddresses(sdkMethod)
  const others = useWithdrawalAddresses(book)
  return book.mode === FundingMode.Withdraw ? others : own
}
