import { isEqual } from 'es-toolkit/predicate'
import { useState } from 'react'
import { useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import { usePollWithdrawalAddressesForAsset } from '@veltra/funding/addresses/usePollWithdrawalAddressesForAsset'
import { loadWithdrawalAddresses } from '@veltra/funding/withdrawals/actions'
import {
  allWithdrawalAddressesSelector,
  allWOAddressesSelector,
  lastWithdrawalAddressUsedSelector,
  withdrawalAddressSelector,
} from '@veltra/funding/withdrawals/selectors'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

const isSamePlace = (one: WithdrawalAddress, other: WithdrawalAddress) =>
  one.asset === other.asset && one.method === other.method && isEqual(one.info, other.info)

/** Whether the list has come without the address. Once it has, the loads that follow don't bring the question up again. */
const useIsGone = (assetId: string, addressId: string | undefined, isKnown: boolean) => {
  const isLoading = useParameterizedSelector(loadingActionSelector, loadWithdrawalAddresses.type)
  const hasList = useSelector(allWithdrawalAddressesSelector)[assetId] !== undefined
  const [gone, setGone] = useState<{ addressId?: string }>()
  const isMissed = !isKnown && hasList && !isLoading
  const wasMissed = gone !== undefined && gone.addressId === addressId
  if (isMissed && !wasMissed) setGone({ addressId })
  return !isKnown && (isMissed || wasMissed)
}

/**
 * Where the withdrawal goes: for a currency, by itself to the account of the last one. Who gives the address another name,
 * here or in another tab, still withdraws to it.
 */
export const useDestination = () => {
  const { assetId, addressId, address: given } = useParams<Routes.WithdrawalAmount>()
  const { addresses } = usePollWithdrawalAddressesForAsset(assetId, true)
  const ofOrchestration = useSelector(allWOAddressesSelector)
  const last = useParameterizedSelector(lastWithdrawalAddressUsedSelector, { assetName: assetId })
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const id = addressId ?? (isFiat ? last : undefined)
  const listed = useParameterizedSelector(withdrawalAddressSelector, { assetName: assetId, addressId: id })

  const [seen, setSeen] = useState(listed)
  if (listed && listed !== seen) setSeen(listed)
  const findRenamed = (before: WithdrawalAddress) =>
    [...addresses, ...ofOrchestration].find(other => isSamePlace(other, before))
  const unlisted = given?.id === id ? given : undefined
  const address = listed ?? (seen?.id === id ? seen && findRenamed(seen) : unlisted)
  return { assetId, address, isGone: useIsGone(assetId, id, address !== undefined) }
}
