import { useState } from 'react'
import { useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import { isSamePlace } from '@veltra/funding/addresses/isSamePlace'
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

const useIsLoading = () => useParameterizedSelector(loadingActionSelector, loadWithdrawalAddresses.type)

/** What the name of the destination stood for when the user chose it; nothing until the list says so. */
const useChosen = (id: string | undefined, listed: WithdrawalAddress | undefined) => {
  const params = useParams<Routes.WithdrawalAmount>()
  const isLoading = useIsLoading()
  const [chosen, setChosen] = useState<{ params: object; address: WithdrawalAddress }>()
  if (chosen?.params === params && chosen.address.id === id) return chosen.address
  // What the user has just changed is on its way.
  if (listed && !isLoading) setChosen({ params, address: listed })
  return undefined
}

/** Whether the list has come without the address. Once it has, the loads that follow don't bring the question up again. */
const useIsGone = (assetId: string, addressId: string | undefined, isKnown: boolean) => {
  const isLoading = useIsLoading()
  const hasList = useSelector(allWithdrawalAddressesSelector)[assetId] !== undefined
  const [gone, setGone] = useState<{ addressId?: string }>()
  const isMissed = !isKnown && hasList && !isLoading
  const wasMissed = gone !== undefined && gone.addressId === addressId
  if (isMissed && !wasMissed) setGone({ addressId })
  return !isKnown && (isMissed || wasMissed)
}

/**
 * Where the withdrawal goes: for a currency, by itself to the account of the last one. Who gives the address another name,
 * here or in another tab, still withdraws to it; another address that has taken its name never steps in.
 */
export const useDestination = () => {
  const { assetId, addressId, address: given } = useParams<Routes.WithdrawalAmount>()
  const { addresses } = usePollWithdrawalAddressesForAsset(assetId, true)
  const ofOrchestration = useSelector(allWOAddressesSelector)
  const last = useParameterizedSelector(lastWithdrawalAddressUsedSelector, { assetName: assetId })
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const id = addressId ?? (isFiat ? last : undefined)
  const listed = useParameterizedSelector(withdrawalAddressSelector, { assetName: assetId, addressId: id })
  const chosen = useChosen(id, listed)

  const findChosen = (before: WithdrawalAddress) =>
    [...(listed ? [listed] : []), ...addresses, ...ofOrchestration].find(other => isSamePlace(before, other))
  const address = chosen ? findChosen(chosen) : (listed ?? (given?.id === id ? given : undefined))
  return { assetId, address, isGone: useIsGone(assetId, id, address !== undefined) }
}
